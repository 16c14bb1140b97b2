import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class OtpProvisioningQrCode extends BaseEntity {
  @Field('String') type?: string | null;
  @Field('Number') size?: number | null;
  /** The address that the code holds. */
  @Field('String') data?: string | null;
  @Field('String') correction_level?: string | null;
  /** The source of the picture. */
  @Field('String') content?: string | null;
}

/** The password was right; the login still needs a one-time code. */
export class OtpRequiredLoginResponse extends BaseEntity {
  /** Names the half-finished login. */
  @Field('String') authentication_code!: string;
  @Field('DateTime') expires_at?: Date | null;
  /** Comes when the user's code generator is still to be set up. */
  @Field(OtpProvisioningQrCode) provisioning_qr_code?: OtpProvisioningQrCode | null;
}
