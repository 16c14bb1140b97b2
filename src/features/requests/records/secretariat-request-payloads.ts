import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import type { EntityClass } from '@core/lib/nested-factory';
import { FullAddress } from '@core/records/full-address';
import { MemberRepresentativeAction } from '@features/members/records/member-representative-action';
import { SecretariatRequestType } from './secretariat-request-type';

const emptyAddress = () => FullAddress.createEmpty().inCreateFormat;

/** The gateway's own notes about a request. */
export class RequestMetaData extends BaseEntity {
  /** Why the club has refused. */
  @Field('String') rejected_reason?: string | null;
}

class UserMetaData extends RequestMetaData {
  @Field('String') user_id?: string | null;
}

class SenderMetaData extends RequestMetaData {
  @Field('Number') user_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('Number') member_representative_id?: number | null;
}

class MemberRegistrationMetaData extends RequestMetaData {
  @Field('String') client_ip?: string | null;
  @Field('String') member_id?: string | null;
  @Field('String') member_invitation_id?: string | null;
}

class MemberRegistrationRequestFields extends BaseEntity {
  @FieldInCreateFormat() @Field('String') first_name?: string | null;
  @FieldInCreateFormat() @Field('String') last_name?: string | null;
  @FieldInCreateFormat(null) @Field('Date') birthdate?: Date | null;
  @FieldInCreateFormat() @Field('String') email?: string | null;
  @FieldInCreateFormat() @Field('String') phone?: string | null;
  @FieldInCreateFormat(null) @Field('String') referral_code?: string | null;
}

export class MemberRegistrationRequestPayload extends BaseEntity {
  @FieldInCreateFormat() @Field(MemberRegistrationRequestFields) fields?: MemberRegistrationRequestFields | null;
  @Field(MemberRegistrationMetaData) meta_data?: MemberRegistrationMetaData | null;
}

class MemberUpdateRequestFields extends BaseEntity {
  @FieldInCreateFormat() @Field('String') first_name?: string | null;
  @FieldInCreateFormat() @Field('String') middle_name?: string | null;
  @FieldInCreateFormat() @Field('String') last_name?: string | null;
  @FieldInCreateFormat() @Field('Date') birthdate?: Date | null;
  @FieldInCreateFormat() @Field('String') gender?: string | null;
  @FieldInCreateFormat() @Field('String') phone_number?: string | null;
  @FieldInCreateFormat() @Field('String') medical_records?: string | null;
  @FieldInCreateFormat(emptyAddress) @Field(FullAddress) address?: FullAddress | null;
  @FieldInCreateFormat(emptyAddress) @Field(FullAddress) contact_address?: FullAddress | null;
  @FieldInCreateFormat() @Field('String') nationality?: string | null;
  @FieldInCreateFormat() @Field('Boolean') birth_number_exception?: boolean | null;
  @FieldInCreateFormat() @Field('String') birthnumber?: string | null;
  @FieldInCreateFormat() @Field('Number') insurance_company_id?: number | null;
  @FieldInCreateFormat() @Field('String') instagram_profile?: string | null;
  @FieldInCreateFormat() @Field([MemberRepresentativeAction]) representatives?: MemberRepresentativeAction[] | null;
  @FieldInCreateFormat(false) @Field('Boolean') is_email_private?: boolean | null;
  @FieldInCreateFormat(false) @Field('Boolean') is_phone_private?: boolean | null;
  @FieldInCreateFormat() @Field('String') facebook_profile?: string | null;
  @FieldInCreateFormat() @Field('String') youtube_profile?: string | null;
  @FieldInCreateFormat() @Field('String') profile_bio?: string | null;
  @FieldInCreateFormat() @Field('String') profile_web?: string | null;
}

export class MemberUpdateRequestPayload extends BaseEntity {
  @FieldInCreateFormat() @Field(MemberUpdateRequestFields) fields?: MemberUpdateRequestFields | null;
  @Field(UserMetaData) meta_data?: UserMetaData | null;
}

class HealthCheckupRequestFields extends BaseEntity {
  @Field('Number') file_id?: number | null;
  @Field('Date') valid_from?: Date | null;
}

export class HealthCheckupRequestPayload extends BaseEntity {
  @Field(HealthCheckupRequestFields) fields?: HealthCheckupRequestFields | null;
  @Field(UserMetaData) meta_data?: UserMetaData | null;
}

class RenewedInvitation extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') member_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('String') email?: string | null;
  @Field('DateTime') expired_at?: Date | null;
  @Field('DateTime') sent_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('String') type?: string | null;
  @Field('Number') member_representative_id?: number | null;
}

class InvitationRenewalMetaData extends RequestMetaData {
  @Field('Number') user_id?: number | null;
  @Field('String') client_ip?: string | null;
  @Field('String') user_agent?: string | null;
  @Field('Number') new_invitation_id?: number | null;
}

/** The gateway keeps the invitation under another name than the fields of the other kinds. */
export class MemberInvitationRenewalRequestPayload extends BaseEntity {
  @Field(RenewedInvitation, { loadFrom: ['data'] }) fields?: RenewedInvitation | null;
  @Field(InvitationRenewalMetaData) meta_data?: InvitationRenewalMetaData | null;
}

export class CustomSecretariatRequestFields extends BaseEntity {
  @FieldInCreateFormat() @Field('String') subject?: string | null;
  /** Plain text. */
  @FieldInCreateFormat() @Field('String') content?: string | null;
}

class CustomRequestMetaData extends SenderMetaData {
  @Field('Number') season_id?: number | null;
}

export class CustomSecretariatRequestPayload extends BaseEntity {
  @FieldInCreateFormat() @Field(CustomSecretariatRequestFields) fields?: CustomSecretariatRequestFields | null;
  @Field(CustomRequestMetaData) meta_data?: CustomRequestMetaData | null;
}

class CovidInfectivityRequestFields extends BaseEntity {
  @FieldInCreateFormat() @Field('Number') document_type?: number | null;
  @FieldInCreateFormat() @Field('DateTime') event_date?: Date | null;
  @FieldInCreateFormat() @Field('Number') file_id?: number | null;
}

export class CovidInfectivityRequestPayload extends BaseEntity {
  @FieldInCreateFormat() @Field(CovidInfectivityRequestFields) fields?: CovidInfectivityRequestFields | null;
  @Field(SenderMetaData) meta_data?: SenderMetaData | null;
}

export interface SecretariatRequestPayload {
  fields?: object | null;
  meta_data?: RequestMetaData | null;
}

/** What each kind of request asks for. */
export const SECRETARIAT_REQUEST_PAYLOADS: Readonly<
  Record<SecretariatRequestType, EntityClass<SecretariatRequestPayload>>
> = {
  [SecretariatRequestType.memberRegistration]: MemberRegistrationRequestPayload,
  [SecretariatRequestType.memberUpdate]: MemberUpdateRequestPayload,
  [SecretariatRequestType.healthCheckup]: HealthCheckupRequestPayload,
  [SecretariatRequestType.memberInvitationRenewal]: MemberInvitationRenewalRequestPayload,
  [SecretariatRequestType.custom]: CustomSecretariatRequestPayload,
  [SecretariatRequestType.covidInfectivity]: CovidInfectivityRequestPayload,
};
