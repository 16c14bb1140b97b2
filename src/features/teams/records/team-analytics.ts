import { Field } from '@core/entity/field';
import { NumberRange } from '@core/values/number-range';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** A team's row in the statistics of all teams. */
export class TeamAnalytics extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.team;

  @Field('Number') id!: number;
  @Field('String') name!: string;
  /** The group's name. */
  @Field('Object') team_group?: string | null;
  @Field('Object') description?: string | null;
  @Field('Object') gender?: string | null;
  @Field(NumberRange) birth_year_range?: NumberRange | null;
  @Field('Number') age_avg?: number | null;
  @Field('Number') training_groups_count?: number | null;
  @Field('Number') players_count?: number | null;
  @Field('Number') default_players_count?: number | null;
  @Field('Number') organizers_count?: number | null;
  @Field('Number') events_without_saved_attendance_count?: number | null;
  @Field('Number') members_with_invalid_health_checkup_count?: number | null;
  @Field('Number') unpaid_payments_after_maturity_count?: number | null;
}
