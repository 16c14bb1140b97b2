import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { PositionsApiService } from '@features/members/api/positions-api.service';
import { Member } from '@features/members/records/member';
import { PlayerPosition } from '@features/members/records/player-position';
import { TeamMember } from '@features/teams/records/team-member';
import { AttendanceTypesApiService } from '../api/attendance-types-api.service';
import { EventAttendance } from '../records/event-attendance';
import { ATTENDANCE_TYPES, COMING_TYPE_ID, ILL_TYPE_ID } from '../testing/attendance-types-of-the-cases';
import { TeamMemberToAttendanceMapperService } from './team-member-to-attendance-mapper.service';

const [KEEPER, WINGER] = [7, 8];
const positions = [KEEPER, WINGER].map((id) => new PlayerPosition({ id, name: `Position ${id}` }));
const position = (id: number) => positions.find((one) => one.id === id);

const player = { is_player: true, event_attendance_expected: true };
const coach = { is_organizer: true, trainer_role: { id: 3, order: 1, attendance: true } };
const doctor = { is_organizer: true, trainer_role: { id: 4, order: 2, attendance: false } };

async function map(teamMembers: object[], existing: EventAttendance[] = [], strictMode?: boolean) {
  TestBed.configureTestingModule({
    providers: [
      TeamMemberToAttendanceMapperService,
      {
        provide: GeneralMembersApiService,
        useValue: { getAllByIds: (ids: number[]) => of(ids.map((id) => new Member({ id, position_id: WINGER }))) },
      },
      { provide: AttendanceTypesApiService, useValue: { getAll: () => of(ATTENDANCE_TYPES) } },
      { provide: PositionsApiService, useValue: { getAll: () => of(positions) } },
    ],
  });
  const [row] = await firstValueFrom(
    TestBed.inject(TeamMemberToAttendanceMapperService).mapGroupOfTeamMembersToEventAttendances({
      eventId: 1,
      groupOfTeamMembers: { 71: teamMembers.map((one) => Object.assign(new TeamMember({ member_id: 71 }), one)) },
      existingUnstatedAttendances: existing,
      strictMode,
    }),
  );
  return row;
}

describe('rows for people who don’t stand on the sheet', () => {
  it.each([
    ['a player, with the own position', [player], { is_player: true, is_organizer: false, position_id: WINGER }],
    [
      'a player, with that of the main team',
      [player, { ...player, is_default: true, position: position(KEEPER) }],
      { position_id: KEEPER },
    ],
    ['a player who needn’t come', [{ is_player: true }], { is_player: false, position_id: null }],
    ['a coach', [coach], { is_player: false, is_organizer: true, trainer_role_id: 3, position_id: null }],
    ['a doctor, who needn’t come', [doctor], { is_organizer: false, trainer_role_id: null }],
    ['a coach who plays', [player, doctor, coach], { is_player: true, is_organizer: true, trainer_role_id: 3 }],
  ])('%s', async (_, teamMembers, expected) =>
    expect(await map(teamMembers)).toMatchObject({ ...expected, member_id: 71, attendance_type_id: COMING_TYPE_ID }),
  );

  it('counts everybody when others are looked for', async () =>
    expect(await map([{ is_player: true }, doctor], [], false)).toMatchObject({ is_player: true, trainer_role_id: 4 }));

  it('keeps what the member has answered', async () => {
    const answer = new EventAttendance({
      id: 5,
      member_id: 71,
      attendance_type_id: ILL_TYPE_ID,
      attendance_note: 'Flu',
    });
    expect(await map([player], [answer])).toMatchObject({
      id: 5,
      attendance_type_id: ILL_TYPE_ID,
      attendance_note: 'Flu',
      is_player: true,
    });
  });
});
