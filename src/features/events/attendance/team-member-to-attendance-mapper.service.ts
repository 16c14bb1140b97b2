import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, forkJoin, map, take } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { sortBy } from '@core/lib/sort-by';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { PositionsApiService } from '@features/members/api/positions-api.service';
import type { PlayerPosition } from '@features/members/records/player-position';
import type { TeamMember } from '@features/teams/records/team-member';
import type { TrainerRole } from '@features/teams/records/trainer-role';
import { AttendanceTypesApiService } from '../api/attendance-types-api.service';
import { EventsApiModule } from '../api/events-api.module';
import type { AttendanceType } from '../records/attendance-type';
import { EventAttendance } from '../records/event-attendance';

/** What each member does in the teams of an event, by the member's id. */
export type TeamMembersByMember = Readonly<Record<string, readonly TeamMember[]>>;

export interface TeamMembersMapping {
  eventId: number;
  groupOfTeamMembers: TeamMembersByMember;
  /** Rows that nobody has saved yet; they keep what the member has answered. */
  existingUnstatedAttendances: readonly EventAttendance[];
  /** Counts only those who are expected to come. */
  strictMode?: boolean;
}

/** Makes rows of a sheet for people who have none yet, from what they do in the event's teams. */
@Injectable()
export class TeamMemberToAttendanceMapperService {
  private readonly members = inject(GeneralMembersApiService);
  private readonly attendanceTypes = inject(AttendanceTypesApiService);
  private readonly positions = inject(PositionsApiService);

  /** Of several positions that of the member's main team counts, then the member's own. */
  static getPosition(teamMembers: readonly TeamMember[], own?: PlayerPosition): PlayerPosition | null {
    const only = teamMembers.length === 1 ? teamMembers[0].position : null;
    const main = teamMembers.find(({ is_default }) => is_default)?.position;
    return only ?? main ?? own ?? null;
  }

  static getDefaultAttendanceType(types: readonly AttendanceType[]): AttendanceType | undefined {
    return types.find(({ is_default }) => is_default) ?? types[0];
  }

  getTrainerRole(teamMembers: readonly TeamMember[], isStrict = true): TrainerRole | null {
    const staff = teamMembers.filter((teamMember) => isOrganizer(teamMember, isStrict));
    return sortBy(staff).asc(({ trainer_role }) => trainer_role?.order)[0]?.trainer_role ?? null;
  }

  mapGroupOfTeamMembersToEventAttendances(mapping: TeamMembersMapping): Observable<EventAttendance[]> {
    const { eventId, groupOfTeamMembers, existingUnstatedAttendances, strictMode = true } = mapping;
    const existing = new Map(existingUnstatedAttendances.toReversed().map((row) => [row.member_id, row]));
    return forkJoin([
      this.members.getAllByIds(Object.keys(groupOfTeamMembers).map(Number)).pipe(take(1)),
      this.attendanceTypes.getAll().pipe(take(1)),
      this.positions.getAll().pipe(take(1)),
    ]).pipe(
      map(([members, types, positions]) => {
        const defaultType = TeamMemberToAttendanceMapperService.getDefaultAttendanceType(types);
        return members.map((member) => {
          const row = existing.get(member.id);
          const ownPosition = positions.find(({ id }) => id === member.position_id);
          const roles = this.rolesOf(groupOfTeamMembers[member.id] ?? [], strictMode && !row, ownPosition);
          if (row) return changeRecord(row, { member, ...roles });
          return changeRecord(new EventAttendance({ event_id: eventId, member_id: member.id }), {
            member,
            ...roles,
            attendance_type: defaultType,
            attendance_type_id: defaultType?.id ?? null,
            is_attending: null,
          });
        });
      }),
    );
  }

  private rolesOf(
    teamMembers: readonly TeamMember[],
    isStrict: boolean,
    ownPosition?: PlayerPosition,
  ): Partial<EventAttendance> {
    const is_player = teamMembers.some((one) => one.is_player && (!isStrict || one.event_attendance_expected));
    const is_organizer = teamMembers.some((one) => isOrganizer(one, isStrict));
    const position = is_player ? TeamMemberToAttendanceMapperService.getPosition(teamMembers, ownPosition) : null;
    const trainer_role = is_organizer ? this.getTrainerRole(teamMembers, isStrict) : null;
    return {
      is_player,
      is_organizer,
      position,
      position_id: position?.id ?? null,
      trainer_role,
      trainer_role_id: trainer_role?.id ?? null,
    };
  }
}

/** Not every role has to come to trainings. */
const isOrganizer = ({ is_organizer, trainer_role }: TeamMember, isStrict: boolean): boolean =>
  !!is_organizer && (!isStrict || !!trainer_role?.attendance);

@NgModule({ imports: [EventsApiModule], providers: [TeamMemberToAttendanceMapperService] })
export class TeamMemberToAttendanceMapperModule {}
