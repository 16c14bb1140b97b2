import { differenceInYears } from 'date-fns/differenceInYears';
import { Field } from '@core/entity/field';
import { isPastDay } from '@core/i18n/is-past-day';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { CzechFloorballMemberPayload, CzechHockeyMemberPayload } from './federation-member-payloads';

/** The federations whose registers a club can import. */
export enum FederationType {
  CzechFloorball,
  CzechHockey,
}

/** Somebody of the club as the national federation has registered them. */
export class FederationMember extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.federationMember;

  @Field('Number') id!: number;
  @Field('Number') country_id?: number | null;
  /** See `FederationType`; there may be others. */
  @Field('Number') type?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('String') member_key?: string | null;
  @Field('String') first_name?: string | null;
  @Field('String') last_name?: string | null;
  @Field('String') birth_number?: string | null;
  @Field('Date') birth_date?: Date | null;
  @Field('Date') player_license_valid_till?: Date | null;
  @Field('Date') trainer_license_valid_till?: Date | null;
  @Field('Date') referee_license_valid_till?: Date | null;
  @Field('Date') delegate_license_valid_till?: Date | null;
  @Field('Date') leader_license_valid_till?: Date | null;
  @Field('String') trainer_license?: string | null;
  @Field('String') referee_license?: string | null;
  @Field('String') delegate_license?: string | null;
  @Field('String') team?: string | null;
  @Field('String') email?: string | null;
  @Field('String') federation_url?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  /** Of an unknown federation it stays as the gateway gave it. */
  @Field('Object') payload_data?: unknown;

  constructor(data?: unknown) {
    super(data);
    if (this.type === FederationType.CzechFloorball) {
      this.payload_data = new CzechFloorballMemberPayload(this.payload_data);
    } else if (this.type === FederationType.CzechHockey) {
      this.payload_data = new CzechHockeyMemberPayload(this.payload_data);
    }
  }

  get full_name(): string {
    return [this.last_name, this.first_name].filter(Boolean).join(' ');
  }

  get age(): number | null {
    return this.birth_date ? differenceInYears(new Date(), this.birth_date) : null;
  }

  get hasPlayerLicenceValid(): boolean {
    return isValidTill(this.player_license_valid_till);
  }

  get hasTrainerLicenceValid(): boolean {
    return isValidTill(this.trainer_license_valid_till);
  }

  get hasRefereeLicenceValid(): boolean {
    return isValidTill(this.referee_license_valid_till);
  }

  get hasDelegateLicenceValid(): boolean {
    return isValidTill(this.delegate_license_valid_till);
  }

  get hasLeaderLicenceValid(): boolean {
    return isValidTill(this.leader_license_valid_till);
  }
}

const isValidTill = (date: Date | null | undefined): boolean => !!date && !isPastDay(date);
