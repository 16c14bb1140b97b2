import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** What the Czech floorball federation knows of a player beyond the common fields. */
export class CzechFloorballMemberPayload extends BaseEntity {
  @Field('String') phone?: string | null;
  @Field('String') type?: string | null;
  @Field('Boolean') trainer_license_active?: boolean | null;
  @Field('String') referee_license?: string | null;
  @Field('Date') referee_license_valid_till?: Date | null;
  @Field('String') delegate_license?: string | null;
  @Field('Date') delegate_license_valid_till?: Date | null;
  @Field('Boolean') is_trainer?: boolean | null;
  @Field('Boolean') is_referee?: boolean | null;
  @Field('Boolean') is_delegate?: boolean | null;
  @Field('Boolean') is_leader?: boolean | null;
  @Field('Date') leader_license_valid_till?: Date | null;
  @Field('String') nationality?: string | null;
  @Field('String') gender?: string | null;
  @Field('String') address_street?: string | null;
  @Field('String') address_city?: string | null;
  @Field('String') address_postal_code?: string | null;
  @Field('Date') registered_at?: Date | null;
  @Field('Date') last_match_at?: Date | null;
  @Field('Number') current_season_match_count?: number | null;
  @Field('Number') previous_season_match_count?: number | null;
  @Field('Number') jersey_number?: number | null;
  @Field('String') position?: string | null;
}

export class CzechHockeyMemberPayload extends BaseEntity {
  @Field('String') on_loan_from_club?: string | null;
  @Field('Date') on_loan_till?: Date | null;
}
