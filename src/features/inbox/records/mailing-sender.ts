import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class MailingSender extends BaseEntity {
  @Field('Number') type?: number | null;
  @Field('String') name?: string | null;
  @Field('Number') user_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') image_id?: number | null;
  @Field('String') email?: string | null;
}
