import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { TeamAttendanceEventMember } from './team-attendance-event-member';

export class TeamAttendanceEvent extends BaseEntity {
  @Field('Number') event_id!: number;
  @Field('Number') event_type_id?: number | null;
  @Field('DateTime') from?: Date | null;
  @Field('DateTime') to?: Date | null;
  @Field('Number') duration_hours?: number | null;
  @Field('DateTime') attendance_saved_at?: Date | null;
  @Field([TeamAttendanceEventMember]) members?: TeamAttendanceEventMember[] | null;
  @Field('Number') players_avg?: number | null;
  @Field('Number') organizers_avg?: number | null;
  @Field('Number') players_attended?: number | null;
  @Field('Number') players_total?: number | null;
  @Field('Number') organizers_attended?: number | null;
  @Field('Number') organizers_total?: number | null;

  get is_past(): boolean {
    return !!this.to && this.to.getTime() < Date.now();
  }
}
