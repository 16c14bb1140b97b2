import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, forkJoin, map, switchMap, take } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { changeRecord } from '@core/entity/change-record';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import { byId } from '@core/lib/by-id';
import { groupByPath } from '@core/lib/group-by-path';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { PositionsApiService } from '@features/members/api/positions-api.service';
import {
  RelevantTeamMembersModule,
  RelevantTeamMembersService,
} from '@features/teams/api/relevant-team-members.service';
import { TrainerRolesApiService } from '@features/teams/api/trainer-roles-api.service';
import type { TeamMember } from '@features/teams/records/team-member';
import { applyVisibleAttendancesFilter } from '../api/apply-visible-attendances-filter';
import { AttendanceTypesApiService } from '../api/attendance-types-api.service';
import { EventsApiService } from '../api/events-api.service';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';
import { EventAttendanceRelation } from '../records/event-attendance-relation';
import {
  TeamMemberToAttendanceMapperModule,
  TeamMemberToAttendanceMapperService,
  type TeamMembersByMember,
} from './team-member-to-attendance-mapper.service';

const { covid_infectivity, confirmed_by_representative } = EventAttendanceRelation;

/** The whole sheet: a forgotten row would be saved as if its member had never answered. */
const SHEET = createDataGridOptions(withRelations([covid_infectivity, confirmed_by_representative]), withoutPagination);

/** Who comes to an event, who is expected, and who else could. */
@Injectable()
export class EventAttendanceDataService {
  private readonly events = inject(EventsApiService);
  private readonly members = inject(GeneralMembersApiService);
  private readonly positions = inject(PositionsApiService);
  private readonly trainerRoles = inject(TrainerRolesApiService);
  private readonly attendanceTypes = inject(AttendanceTypesApiService);
  private readonly relevantTeamMembers = inject(RelevantTeamMembersService);
  private readonly mapper = inject(TeamMemberToAttendanceMapperService);

  /** The rows that the gateway has, without people who have left the club. */
  loadAttendanceData$(event: Event, request?: RequestConfiguration): Observable<EventAttendance[]> {
    const options = applyVisibleAttendancesFilter(event, SHEET);
    return this.events.getAttendances(event, { ...request, options }).pipe(
      take(1),
      switchMap((rows) => this.appendEventAttendancesRelations$(rows, event)),
      map((rows) => rows.filter(({ member }) => member && !member.deleted_at)),
    );
  }

  appendEventAttendancesRelations$(rows: readonly EventAttendance[], event: Event): Observable<EventAttendance[]> {
    return forkJoin([
      this.members.getAllByIds(rows.map(({ member_id }) => member_id)).pipe(take(1)),
      this.positions.getAll().pipe(take(1), orGoOnWith([])),
      this.trainerRoles.getAll().pipe(take(1), orGoOnWith([])),
      this.attendanceTypes.getAll().pipe(take(1)),
    ]).pipe(
      map(([members, positions, trainerRoles, types]) => {
        const known = { member: byId(members), position: byId(positions), role: byId(trainerRoles), type: byId(types) };
        return rows.map((row) =>
          changeRecord(row, {
            event,
            member: known.member.get(row.member_id),
            attendance_type: known.type.get(row.attendance_type_id) ?? null,
            position: known.position.get(row.position_id) ?? null,
            trainer_role: known.role.get(row.trainer_role_id) ?? null,
          }),
        );
      }),
    );
  }

  appendSingleEventAttendanceRelations$(row: EventAttendance, event: Event): Observable<EventAttendance> {
    return this.appendEventAttendancesRelations$([row], event).pipe(map(([complete]) => complete));
  }

  appendTeamMembersData$(teamMembers$: Observable<TeamMember[]>): Observable<TeamMember[]> {
    return forkJoin([
      teamMembers$.pipe(take(1)),
      this.positions.getAll().pipe(take(1)),
      this.trainerRoles.getAll().pipe(take(1)),
    ]).pipe(
      map(([teamMembers, positions, trainerRoles]) => {
        const [positionsById, rolesById] = [byId(positions), byId(trainerRoles)];
        return teamMembers.map((one) =>
          changeRecord(one, {
            position: positionsById.get(one.position_id),
            trainer_role: rolesById.get(one.trainer_role_id),
          }),
        );
      }),
    );
  }

  getUnIncludedTeamMembers(
    teamMembers: readonly TeamMember[],
    excludedMemberIds: ReadonlySet<number>,
  ): TeamMembersByMember {
    return groupByPath(
      teamMembers.filter(({ member_id }) => !excludedMemberIds.has(member_id)),
      'member_id',
    );
  }

  /** The sheet of a training by member: all rows that there are, and one for everybody else who is expected. */
  buildMemberAttendanceData$(event: Event): Observable<Map<number, EventAttendance>> {
    return forkJoin([
      this.loadAttendanceData$(event),
      this.appendTeamMembersData$(this.relevantTeamMembers.getAllRelevantTeamMembers(event)),
    ]).pipe(
      switchMap(([rows, teamMembers]) => {
        const stated = new Set(rows.filter(({ stated_at }) => stated_at).map(({ member_id }) => member_id));
        return this.mapper
          .mapGroupOfTeamMembersToEventAttendances({
            eventId: event.id,
            groupOfTeamMembers: this.getUnIncludedTeamMembers(teamMembers, stated),
            existingUnstatedAttendances: rows.filter(({ stated_at }) => !stated_at),
          })
          .pipe(
            map((built) => {
              const expected = built.filter(({ is_player, is_organizer }) => is_player || is_organizer);
              return new Map(
                [...rows, ...expected].map((row) => [row.member_id, changeRecord(row, { event })] as const),
              );
            }),
          );
      }),
    );
  }

  /** People of the event's teams who don't stand on the sheet. */
  buildAvailableAttendanceData$(event: Event): Observable<EventAttendance[]> {
    const teamMembers$ = this.relevantTeamMembers.getAllTeamMembers(event.related_team_ids ?? []);
    return forkJoin([
      this.loadAttendanceData$(event),
      this.buildMemberAttendanceData$(event),
      this.appendTeamMembersData$(teamMembers$),
    ]).pipe(
      switchMap(([rows, sheet, teamMembers]) =>
        this.mapper.mapGroupOfTeamMembersToEventAttendances({
          eventId: event.id,
          groupOfTeamMembers: this.getUnIncludedTeamMembers(teamMembers, new Set(sheet.keys())),
          existingUnstatedAttendances: rows.filter(({ stated_at }) => !stated_at),
          strictMode: false,
        }),
      ),
    );
  }
}

@NgModule({
  imports: [TeamMemberToAttendanceMapperModule, RelevantTeamMembersModule],
  providers: [EventAttendanceDataService],
})
export class EventAttendanceDataModule {}
