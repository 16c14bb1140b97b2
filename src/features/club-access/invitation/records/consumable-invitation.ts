import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { InvitationType } from './invitation-type';

/** Opens an invitation. Both parts come with the e-mail. */
export class InvitationId extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') token!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') pin_code!: string;
}

/** Asks whether the invitation can become an account with this address. */
export class ConsumableInvitationValidation extends InvitationId {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') type!: InvitationType;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') email!: string;
}

/** Makes an account of the invitation, or ties it to the one that the address has. */
export class ConsumableInvitation extends ConsumableInvitationValidation {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') password!: string;
  /** For new accounts. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') password_confirmation?: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') first_name!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') last_name!: string;
}
