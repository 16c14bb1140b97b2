import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/** What a copy of a message takes over. */
export class MailingMessageDuplicateRequest extends BaseEntity {
  /** Of the message that is copied. */
  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @Field('Boolean') copy_content?: boolean | null;
  @FieldInCreateFormat() @Field('Boolean') copy_targets?: boolean | null;
  @FieldInCreateFormat() @Field('Boolean') copy_attachments?: boolean | null;
}
