import { Field, FieldInCreateFormat } from '@core/entity/field';
import { AttachedFile } from '@core/files/records/attached-file';
import { BoardAuthor } from '@core/values/board-author';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { StatusColor } from '@core/values/status-color';
import { withPermissions } from '@session/records/with-permissions';

/** One file of a request. */
export class SecretariatRequestAttachment extends withPermissions(AttachedFile) {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.requestAttachment;

  @FieldInCreateFormat() @Field('Number') secretariat_request_id?: number | null;
  /** Set when the file was saved among the member's files. */
  @Field('Number') member_file_id?: number | null;
  /** Set when the member asked the club to delete the file. */
  @Field('DateTime') marked_for_deletion_at?: Date | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  get isMarkedForDeletion(): boolean {
    return !!this.marked_for_deletion_at;
  }

  get isAttachedToMemberFiles(): boolean {
    return !!this.member_file_id;
  }

  get backgroundColor(): string {
    if (this.isMarkedForDeletion) return StatusColor.error;
    return this.isAttachedToMemberFiles ? StatusColor.success : StatusColor.default;
  }
}
