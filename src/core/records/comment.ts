import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { BoardAuthor } from '@core/values/board-author';
import { Member } from '@features/members/records/member';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** What all comments share; each kind adds its reference type and the id of what it belongs to. */
export class Comment extends PermissionedEntity {
  @Field('Number') id!: number;
  /** The comment that this one answers. */
  @FieldInCreateFormat(null) @Field('Number') parent_id?: number | null;
  @Field('Number') member_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') content?: string | null;
  @FieldInCreateFormat() @Field('Boolean') is_visible?: boolean | null;
  @FieldInCreateFormat() @Field('Boolean') notify?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') content_updated_at?: Date | null;
  @Field('DateTime') last_response_at?: Date | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;
  @Field(() => Member) member?: Member | null;
  @Field('Number') responses_count?: number | null;
}
