import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/** Finishes a login with the one-time code that the user has typed. */
export class OtpLoginPayload extends BaseEntity {
  @FieldInCreateFormat() @Field('String') authentication_code!: string;
  @FieldInCreateFormat() @Field('String') otp!: string;
}
