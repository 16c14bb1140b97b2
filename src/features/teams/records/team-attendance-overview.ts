import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { TeamAttendanceEvent } from './team-attendance-event';
import { TeamAttendanceMemberStatistics } from './team-attendance-member-statistics';
import { TeamAttendanceTeamStatistics } from './team-attendance-team-statistics';

/** Who came to a team's events. */
export class TeamAttendanceOverview extends BaseEntity {
  @Field([TeamAttendanceEvent]) events?: TeamAttendanceEvent[] | null;
  @Field([TeamAttendanceMemberStatistics]) member_statistics?: TeamAttendanceMemberStatistics[] | null;
  @Field(TeamAttendanceTeamStatistics) team_statistics?: TeamAttendanceTeamStatistics | null;
}
