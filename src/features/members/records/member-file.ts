import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { AttachedFile } from '@core/files/records/attached-file';
import { BoardAuthor } from '@core/values/board-author';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { Event } from '@features/events/records/event';
import { withPermissions } from '@session/records/with-permissions';
import { Member } from './member';
import { MemberFileTag } from './member-file-tag';

/** A file that the club shares with one member. */
export class MemberFile extends withPermissions(AttachedFile) {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberFile;

  @FieldInCreateFormat() @Field('Number') member_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  /** A code of the gateway's enumerator "member_file_access_type". */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') access_type?: number | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') tag_ids?: number[] | null;
  @Field('Number') event_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') notify?: boolean | null;
  @Field(() => Event) event?: Event | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;
  @Field(() => Member) member?: Member | null;
  @Field([MemberFileTag]) tags?: MemberFileTag[] | null;
}
