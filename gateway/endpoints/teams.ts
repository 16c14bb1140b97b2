import type { Context } from '../core/context.ts';
import { crud } from '../core/crud.ts';
import { ageOn, now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { type Permissions, hasRight } from '../core/permissions.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { boardNotices } from '../data/board-notices.ts';
import { type Member, members } from '../data/members.ts';
import { posts } from '../data/posts.ts';
import { type TeamMember, positions, teamMembers, trainerRoles } from '../data/team-members.ts';
import { type Season, type Team, seasonGroups, seasons, teamGroups, teams } from '../data/teams.ts';
import { type TrainingGroup, trainingGroups } from '../data/training-groups.ts';

const placesIn = ({ records }: Context, teamId: number): TeamMember[] =>
  records(teamMembers)
    .all()
    .filter(({ team_id }) => team_id === teamId);

const ownPlace = (context: Context, teamId: number): TeamMember | undefined =>
  placesIn(context, teamId).find(({ member_id }) => member_id === context.member.id);

const isOnTeam = (context: Context, { id, access_type }: Team): boolean =>
  access_type === 'everyone' || context.member.team_ids.includes(id) || !!ownPlace(context, id);

export const isStaff = (context: Context, teamId: number): boolean =>
  context.user.is_admin || !!ownPlace(context, teamId)?.is_organizer;

export function teamPermissions(team: Team, context: Context): Permissions {
  const isOn = isOnTeam(context, team);
  const staff = isStaff(context, team.id) || undefined;
  return {
    view: true,
    read: true,
    'read:3': true,
    'access:45': staff ?? (team['hide_team_members'] ? undefined : true),
    'access:2': staff ?? (isOn || undefined),
    'create:3': staff ?? ((isOn && !!team['can_players_post']) || undefined),
    write: staff,
    'write:2': staff,
    'manage:3': staff,
    'write:11': staff,
    'write:45': staff,
    'write:47': staff,
    'read:12': staff,
    'is-organizer': ownPlace(context, team.id)?.is_organizer || undefined,
  };
}

const isRunning = ({ records }: Context, seasonId: number | null): boolean =>
  seasonId === null || !!records(seasons).get(seasonId)?.is_active;

/** "all_active" stands for the running seasons, with the teams that have none. */
const isOfSeason = ({ season_id }: Team, value: unknown, context: Context): boolean =>
  value === 'all_active' ? isRunning(context, season_id) : [value].flat().includes(season_id);

const teamView: View<Team> = {
  search: ['name', 'description'],
  always: () => ({ trainings_on: undefined }),
  filters: { target_season_id: isOfSeason, season_id: isOfSeason },
  relations: {
    season: ({ season_id }, { records }) => records(seasons).get(season_id) ?? null,
    target_season_id: ({ season_id }) => season_id,
    team_group: ({ team_group_id }, { records }) => records(teamGroups).get(team_group_id) ?? null,
    team_member: ({ id }, context) => ownPlace(context, id) ?? null,
    is_on_team: (team, context) => isOnTeam(context, team),
    my_unseen_posts_count: ({ id }, { records, member }) =>
      records(posts)
        .all()
        .filter(({ team_id, seen_by }) => team_id === id && !seen_by.includes(member.id)).length,
    board_notice_visible: ({ id }, { records }) => !!records(boardNotices).get(id)?.is_visible,
    board_notice_pinned: ({ id }, { records }) => !!records(boardNotices).get(id)?.is_pinned,
    training_groups_count: ({ id }, { records }) =>
      records(trainingGroups)
        .all()
        .filter(({ team_id }) => team_id === id).length,
    running_in_not_active_season: ({ season_id }, context) => !isRunning(context, season_id),
    team_member_counts: ({ id }, context) => {
      const places = placesIn(context, id);
      return {
        unique: places.length,
        default: places.filter(({ is_default }) => is_default).length,
        organizers: places.filter(({ is_organizer }) => is_organizer).length,
      };
    },
    evaluated_configuration: () => ({
      post_player_title: true,
      post_player_survey: true,
      post_player_attach_documents: false,
      post_player_attach_files: true,
      post_player_notify: true,
      post_player_attach_images: true,
      post_player_comments: true,
      post_player_pin: false,
      birthday_show: true,
    }),
  },
  permissions: teamPermissions,
};

/** What the others of a team may know. */
function publicMember(member: Member | undefined) {
  if (!member) return null;
  const { id, first_name, last_name, gender, image_id, birthdate, deleted_at } = member;
  const { middle_name, dress_number, position_id, public_email, public_phone_number } = member;
  const contact = { public_email, public_phone_number };
  const known = { id, first_name, middle_name, last_name, gender, image_id, dress_number, position_id, deleted_at };
  return { ...known, ...contact, birthdate, age: ageOn(birthdate) };
}

const teamMemberView: View<TeamMember> = {
  relations: {
    member: ({ member_id }, { records }) => publicMember(records(members).get(member_id)),
    team: ({ team_id }, { records }) => records(teams).get(team_id),
    position: ({ position_id }, { records }) => records(positions).get(position_id) ?? null,
    trainer_role: ({ trainer_role_id }, { records }) => records(trainerRoles).get(trainer_role_id) ?? null,
  },
  permissions: ({ team_id }, context) => ({ read: true, write: isStaff(context, team_id) || undefined }),
};

/** A team can hide its players from each other; its staff is always shown. */
function mayKnow(context: Context, { team_id, is_organizer }: TeamMember): boolean {
  const isHidden = !!context.records(teams).get(team_id)?.['hide_team_members'];
  return is_organizer || !isHidden || isStaff(context, team_id);
}

const trainingGroupView: View<TrainingGroup> = {
  relations: {
    team_members_ids: ({ team_members_ids }) => team_members_ids,
    team_members_count: ({ team_members_ids }) => team_members_ids.length,
    team_members_count_detail: ({ team_members_ids }, { records }) => {
      const people = team_members_ids.map((id) => records(teamMembers).get(id));
      return {
        players: people.filter((one) => one?.is_player).length,
        organizers: people.filter((one) => one?.is_organizer).length,
      };
    },
    is_organizer: ({ team_id }, context) => !!ownPlace(context, team_id)?.is_organizer,
  },
  permissions: ({ team_id }, context) => {
    const staff = isStaff(context, team_id) || undefined;
    return { read: true, write: staff, 'create:3': staff, 'write:11': staff };
  },
};

const seasonView: View<Season> = {
  relations: {
    range_to: ({ range }) => (range as { to: string }).to,
    teams_count: ({ id }, { records }) =>
      records(teams)
        .all()
        .filter(({ season_id }) => season_id === id).length,
  },
};

const seasonGroupView: View<{ id: number }> = {
  relations: {
    seasons_count: ({ id }, { records }) =>
      records(seasons)
        .all()
        .filter(({ season_group_id }) => season_group_id === id).length,
  },
};

const teamGroupView: View<{ id: number }> = {
  permissions: (_group, context) => ({
    read: true,
    'read:56': hasRight(context, 'member_accounts', 'read') || undefined,
  }),
  relations: {
    teams_count: ({ id }, { records }) =>
      records(teams)
        .all()
        .filter(({ team_group_id }) => team_group_id === id).length,
  },
};

/** A row of the statistics; what waits is made up from the team's id. */
const analyticsView: View<Team> = {
  filters: { season_id: isOfSeason },
  permissions: teamPermissions,
  always: ({ id, team_group_id }, context) => {
    const places = placesIn(context, id);
    const players = places.filter(({ is_player }) => is_player);
    const ages = players.flatMap(({ member_id }) => {
      const member = context.records(members).get(member_id);
      return member ? [ageOn(member.birthdate)] : [];
    });
    const average = ages.length ? ages.reduce((sum, age) => sum + age, 0) / ages.length : 0;
    return {
      team_group: context.records(teamGroups).get(team_group_id)?.name ?? null,
      age_avg: Math.round(average * 10) / 10,
      training_groups_count: context
        .records(trainingGroups)
        .all()
        .filter(({ team_id }) => team_id === id).length,
      players_count: players.length,
      default_players_count: players.filter(({ is_default }) => is_default).length,
      organizers_count: places.filter(({ is_organizer }) => is_organizer).length,
      events_without_saved_attendance_count: id % 3,
      members_with_invalid_health_checkup_count: id % 4,
      unpaid_payments_after_maturity_count: id % 5,
    };
  },
};

/** Teams, who is in them, and their seasons. */
export const routes: RouteTable = {
  'GET teams': (context) => listed(context, context.records(teams).all(), teamView),
  'GET teams/{id}': (context) => {
    const team = context.record(teams, context.params.id);
    if (!team['visible'] && !isStaff(context, team.id)) throw new Refusal('Unauthorized');
    return shown(context, team, teamView);
  },
  'GET teams/{id}/board-notices': (context) => {
    const team = context.record(teams, context.params.id);
    if (!teamPermissions(team, context)['access:2']) throw new Refusal('Unauthorized');
    const notice = context.records(boardNotices).get(team.id);
    return listed(context, notice && (notice.is_visible || isStaff(context, team.id)) ? [notice] : []);
  },
  'PUT teams/{id}/board-notices': (context) => {
    const { id } = context.record(teams, context.params.id);
    if (!isStaff(context, id)) throw new Refusal('Unauthorized');
    const changes = { ...context.body, team_id: id, content_updated_at: now(), updated_at: now() };
    return listed(context, [context.records(boardNotices).put(id, changes)]);
  },

  'GET team-members': (context) => {
    const known = context
      .records(teamMembers)
      .all()
      .filter((one) => mayKnow(context, one));
    return listed(context, known, teamMemberView);
  },
  'GET training-groups': (context) => listed(context, context.records(trainingGroups).all(), trainingGroupView),
  'GET positions': (context) => listed(context, context.records(positions).all()),
  'GET trainer-roles': (context) => listed(context, context.records(trainerRoles).all()),
  'GET team-groups': (context) => listed(context, context.records(teamGroups).all(), teamGroupView),
  'GET seasons': (context) => listed(context, context.records(seasons).all(), seasonView),

  'GET analytics/teams': (context) => listed(context, context.records(teams).all(), analyticsView),

  ...crud('management/teams', { ...teamView, collection: teams, module: 'teams', required: ['name'] }),
  ...crud('management/team-groups', { ...teamGroupView, collection: teamGroups, module: 'teams', required: ['name'] }),
  ...crud('management/trainer-roles', { collection: trainerRoles, module: 'team_members', required: ['name'] }),
  ...crud('management/seasons', { ...seasonView, collection: seasons, module: 'seasons', required: ['name'] }),
  ...crud('management/season-groups', {
    ...seasonGroupView,
    collection: seasonGroups,
    module: 'seasons',
    required: ['name'],
  }),
  ...crud('management/team-members', { ...teamMemberView, collection: teamMembers, module: 'team_members' }),
  ...crud('management/training-groups', { ...trainingGroupView, collection: trainingGroups, module: 'teams' }),
};
