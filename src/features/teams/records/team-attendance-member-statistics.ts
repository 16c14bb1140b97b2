import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class TeamAttendanceMemberStatistics extends BaseEntity {
  @Field('Number') member_id!: number;
  @Field('Number') team_member_id?: number | null;
  @Field('Number') trainer_role_id?: number | null;
  @Field('Number') position_id?: number | null;
  @Field('Number') organizer_hours?: number | null;
  @Field('Number') organizer_avg?: number | null;
  @Field('Number') player_hours?: number | null;
  @Field('Number') player_avg?: number | null;
  @Field('Boolean') player_expected?: boolean | null;
  @Field('Boolean') organizer_expected?: boolean | null;
}
