import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export enum MailingAttachmentType {
  document = 'document',
  file = 'file',
}

/** A document of the club or a file that came with a message. */
export class MailingAttachment extends BaseEntity {
  @Field('String') id!: string;
  @Field('Number') mailing_message_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @Field('String') type?: MailingAttachmentType | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') filename?: string | null;
  @Field('String') fallback_name?: string | null;
  /** The id of the document, or of the stored file. */
  @FieldInCreateFormat() @Field('Number') relation_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_secured?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  get isDocument(): boolean {
    return this.type === MailingAttachmentType.document;
  }

  get isFile(): boolean {
    return this.type === MailingAttachmentType.file;
  }
}
