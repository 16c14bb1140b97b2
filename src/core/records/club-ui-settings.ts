/*
 * Holds a club's images, colours and display switches. Its `transform` ignores the requested
 * format and writes the create format, so the defaults below also fill the gaps of an update.
 * Whoever changes one setting must therefore start from the full current settings, or the fields
 * left unset go out as their defaults.
 */
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { EntityTransformFormat } from '@core/entity/field-descriptor';
import { ColorScheme } from '@kit/records/color-scheme';
import { SidebarTeamsType } from './sidebar-teams-type';

/** How a club looks. */
export class ClubUiSettings extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') logo_image_id?: number | null;
  /**
   * The five single colours are in no write format, so they are dropped even when set;
   * `color_scheme` is the part that can be sent.
   */
  @Field('String') primary_bg_color?: string | null;
  @Field('String') primary_color?: string | null;
  @Field('String') secondary_bg_color?: string | null;
  @Field('String') secondary_color?: string | null;
  @Field('String') link_color?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') app_icon_image_id?: number | null;
  /**
   * An unset value goes out as `onlyRelevant`, which is 1, on updates too.
   */
  @FieldInCreateFormat(SidebarTeamsType.onlyRelevant)
  @FieldInUpdateFormat()
  @Field('Number')
  sidebar_teams_type?: SidebarTeamsType | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') hide_powered_by?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') hide_club_name_with_logo?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') og_image_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') app_logo_image_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') icon_image_id?: number | null;
  /**
   * Has no default, so unlike its neighbours it is missing from the output when unset.
   */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ColorScheme) color_scheme?: ColorScheme | null;

  /**
   * Club takes its create default for the appearance from this empty record.
   */
  static createEmpty(): ClubUiSettings {
    return new ClubUiSettings({});
  }

  /** The settings are replaced as a whole, so an update is written like a new record. */
  override transform(): unknown {
    return super.transform(EntityTransformFormat.create);
  }
}
