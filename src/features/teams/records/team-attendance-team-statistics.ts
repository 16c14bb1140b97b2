import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class TeamAttendanceTeamStatistics extends BaseEntity {
  @Field('Number') players_avg?: number | null;
  @Field('Number') organizers_avg?: number | null;
}
