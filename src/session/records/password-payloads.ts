import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/** Sets a new password with the token of a mailed link. */
export class ResetPasswordPayload extends BaseEntity {
  @FieldInCreateFormat() @Field('String') token!: string;
  @FieldInCreateFormat() @Field('String') email!: string;
  @FieldInCreateFormat() @Field('String') new_password!: string;
}

export class ChangePasswordPayload extends BaseEntity {
  @FieldInCreateFormat() @Field('String') password!: string;
  @FieldInCreateFormat() @Field('String') new_password!: string;
}
