import { Field, FieldInCreateFormat } from '@core/entity/field';
import { AttachedFile } from '@core/files/records/attached-file';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { withPermissions } from '@session/records/with-permissions';

/** One file of a document. */
export class DocumentFile extends withPermissions(AttachedFile) {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.documentFile;

  @FieldInCreateFormat() @Field('Number') document_id?: number | null;
  @FieldInCreateFormat() @Field('String') mime_type?: string | null;
  @FieldInCreateFormat() @Field('Number') size?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('Number') created_by_user_id?: number | null;
}
