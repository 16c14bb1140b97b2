import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** How the club's web site shows a team. */
export class TeamWebSettings extends BaseEntity {
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') show?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') view_type?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') show_positions?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') show_stats?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') show_matches?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') show_results?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') table?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') sync_web_name?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') filter_matches?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') show_on_homepage?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') show_members?: boolean | null;
  @FieldInCreateFormat(false)
  @FieldInUpdateFormat()
  @Field('Boolean')
  sync_training_groups_as_teams?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') profile_url?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') sync_profile_url?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') short_name?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') sync_short_name?: boolean | null;

  static createEmpty(): TeamWebSettings {
    return new TeamWebSettings({});
  }
}
