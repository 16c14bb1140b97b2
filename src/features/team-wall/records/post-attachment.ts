import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { FileRecord } from '@core/files/records/file-record';

export enum PostAttachmentType {
  /** One of the club's documents. */
  document = 'document',
  /** Uploaded with the post. */
  file = 'file',
}

/** The numbers by which the upload control tells files from documents. */
const FILE = 15;
const DOCUMENT = 8;

export class PostAttachment extends FileRecord {
  @Field('Number') post_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') type?: PostAttachmentType | null;

  getFileType(): number {
    return this.type === PostAttachmentType.file ? FILE : DOCUMENT;
  }

  setFileType(fileType: number): void {
    this.type = fileType === FILE ? PostAttachmentType.file : PostAttachmentType.document;
  }
}
