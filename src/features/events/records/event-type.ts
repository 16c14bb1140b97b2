import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { BLACK, WHITE, contrastOf, luminanceOf, parseHexColor } from '@core/values/rgb-color';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { EventTypeConfiguration } from './event-type-configuration';

/** A kind of event that the club has made up: training, match, meeting. */
export class EventType extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.eventType;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') icon_id?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') color?: string | null;
  /** Trainers keep a sheet of who came. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') has_attendance?: boolean | null;
  /** Who declines must say why. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') requires_excuse?: boolean | null;
  @Field('Boolean') is_protected?: boolean | null;
  @Field('Boolean') is_constrained?: boolean | null;
  /** A code of the gateway's enumerator "attendance_display_type". */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') attendance_display_type?: number | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') covid_antigen_test_validity_days?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') covid_pcr_test_validity_days?: number | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') watch_covid_infectivity?: boolean | null;
  /** A code of the gateway's enumerator "event_show_in_overview_type". */
  @FieldInCreateFormat(1) @FieldInUpdateFormat() @Field('Number') show_in_overview?: number | null;
  /** A code of the gateway's enumerator "event_agenda_writeable_by". */
  @FieldInCreateFormat(0) @FieldInUpdateFormat() @Field('Number') agenda_writeable_by?: number | null;
  /** Minutes, as in the next field. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') default_duration?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') default_notify_upcoming_before?: number | null;
  @Field(EventTypeConfiguration) configuration?: EventTypeConfiguration | null;

  /** The colour in which a text on the type's colour reads best. */
  get invertedColor(): string {
    const background = luminanceOf(parseHexColor(this.color) ?? BLACK);
    const [onBlack, onWhite] = [BLACK, WHITE].map((text) => contrastOf(luminanceOf(text), background));
    return onWhite > onBlack ? '#ffffff' : '#000000';
  }
}
