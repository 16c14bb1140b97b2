import { collection } from '../core/collection.ts';
import { type Member, members } from './members.ts';
import { teams } from './teams.ts';

/** One member's place in one team. */
export interface TeamMember {
  id: number;
  team_id: number;
  member_id: number;
  is_player: boolean;
  is_organizer: boolean;
  position_id: number | null;
  trainer_role_id: number | null;
  [field: string]: unknown;
}

export interface CodeListItem {
  id: number;
  name: string;
  order: number;
  [field: string]: unknown;
}

const codeList = (name: string, names: string[], more: (order: number) => object = () => ({})) =>
  collection<CodeListItem>(name, () =>
    names.map((one, order) => ({ id: order + 1, name: one, order, ...more(order) })),
  );

export const positions = codeList('positions', ['Goalkeeper', 'Defender', 'Midfielder', 'Forward']);
/** Team managers needn't come to trainings. */
export const trainerRoles = codeList('trainer-roles', ['Head coach', 'Assistant coach', 'Team manager'], (order) => ({
  attendance: order < 2,
}));

const [HEAD_COACH, ASSISTANT, MANAGER] = [1, 2, 3];

/** Max coaches these teams; the other ones have coaches from among the veterans and the women. */
const COACHED_BY_MAX = [3, 5, 9];
const MAX = 101;
const COACHES_OF = 10;
const VOLUNTEERS = 13;

export const teamMembers = collection<TeamMember>('team-members', ({ club, records }) => {
  const everybody = records(members).all();
  const coaches = everybody.filter(
    ({ id, team_ids }) => id !== MAX && team_ids.includes(club.id === 12 ? COACHES_OF : 24),
  );
  const squads = records(teams)
    .all()
    .filter(({ access_type }) => access_type === 'squad');
  const players = records(teams)
    .all()
    .flatMap(({ id }) =>
      everybody
        .filter(({ team_ids }) => team_ids.includes(id))
        .map((member, index) => player(member, id, club.id === 12 ? positionOf(index) : null)),
    );
  const volunteers = club.id === 12 ? [organizer(VOLUNTEERS, MAX, MANAGER), ...helpers(coaches)] : [];
  const staff = squads.flatMap(({ id: team_id }, index) => {
    const pick = (role: number) => coaches[(index * 3 + role) % coaches.length].id;
    const head = club.id === 12 && COACHED_BY_MAX.includes(team_id) ? MAX : pick(HEAD_COACH);
    return [
      organizer(team_id, head, HEAD_COACH),
      organizer(team_id, pick(ASSISTANT), ASSISTANT),
      ...(index % 2 ? [] : [organizer(team_id, pick(MANAGER), MANAGER)]),
    ];
  });
  const places = new Map<string, Omit<TeamMember, 'id'>>();
  for (const place of [...players, ...staff, ...volunteers]) {
    const key = `${place.team_id}/${place.member_id}`;
    const known = places.get(key);
    places.set(key, known ? { ...known, is_organizer: true, trainer_role_id: place.trainer_role_id } : place);
  }
  return [...places.values()].map((place, index) => ({ ...place, id: 3001 + index }) as TeamMember);
});

const COMMON = {
  is_visible: true,
  event_attendance_expected: true,
  player_visible_on_web: false,
  organizer_visible_on_web: true,
  player_image_id: null,
  organizer_image_id: null,
  deleted_at: null,
};

/** Three goalkeepers a team; two players haven't found their position yet. */
function positionOf(index: number): number | null {
  if (index % 7 === 0) return 1;
  return index % 10 === 8 ? null : 2 + (index % 3);
}

const helpers = (people: readonly Member[]): Omit<TeamMember, 'id'>[] =>
  people.slice(0, 12).map((member) => ({ ...player(member, VOLUNTEERS, null), is_default: false }));

function player(member: Member, team_id: number, position_id: number | null): Omit<TeamMember, 'id'> {
  return {
    ...COMMON,
    team_id,
    member_id: member.id,
    is_player: true,
    is_organizer: false,
    is_default: member.team_ids[0] === team_id,
    dress_number: (member['dress_number'] as string | null) ?? null,
    position_id,
    trainer_role_id: null,
  };
}

const organizer = (team_id: number, member_id: number, trainer_role_id: number): Omit<TeamMember, 'id'> => ({
  ...COMMON,
  team_id,
  member_id,
  is_player: false,
  is_organizer: true,
  is_default: false,
  dress_number: null,
  position_id: null,
  trainer_role_id,
});
