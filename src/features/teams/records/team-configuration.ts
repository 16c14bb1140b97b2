import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** What players may add to their posts, and whether the wall shows birthdays. Null takes the club's setting. */
export class TeamConfiguration extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_title?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_survey?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_attach_documents?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_attach_files?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_notify?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_attach_images?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_comments?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') post_player_pin?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') birthday_show?: boolean | null;

  static createEmpty(): TeamConfiguration {
    return new TeamConfiguration({});
  }
}
