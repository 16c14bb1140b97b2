import { bytes, created, noContent } from '../core/answer.ts';
import { commentRoutes } from '../core/comment-routes.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import type { Permissions } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import { withNames } from '../data/documents.ts';
import { MATCH_PHOTOS } from '../data/drawings/match-photos.ts';
import { currentAuthor } from '../data/authors.ts';
import { members } from '../data/members.ts';
import { type Post, type PostVote, postComments, postVotes, posts } from '../data/posts.ts';
import { teams } from '../data/teams.ts';
import { teamMembers } from '../data/team-members.ts';
import { trainingGroups } from '../data/training-groups.ts';
import { markVideos, videosIn } from '../data/videos.ts';
import { isStaff, teamPermissions } from './teams.ts';

const isOwn = ({ member_id }: Post, { member }: Context): boolean => member_id === member.id;

const isManager = (post: Post, context: Context): boolean => isOwn(post, context) || isStaff(context, post.team_id);

const votesOf = ({ records }: Context, postId: number): PostVote[] =>
  records(postVotes)
    .all()
    .filter(({ post_id }) => post_id === postId);

const view: View<Post> = {
  search: ['title', 'content', 'author.name'],
  always: ({ content }, { search }) => ({
    seen_by: undefined,
    ...(search.get('format') === 'simple_html' && { content: simplified(content) }),
  }),
  relations: {
    attachments: ({ attachments }, context) => withNames(attachments, context),
    images: ({ images }) => images,
    survey_choices: ({ id, survey_choices }, context) => {
      const counts = Map.groupBy(votesOf(context, id), ({ post_choice_id }) => post_choice_id);
      return survey_choices.map((choice) => ({ ...choice, votes_count: counts.get(choice.id)?.length ?? 0 }));
    },
    my_votes: ({ id }, context) => votesOf(context, id).filter(({ member_id }) => member_id === context.member.id),
    comments_count: ({ id }, { records }) =>
      records(postComments)
        .all()
        .filter((one) => one['post_id'] === id).length,
    user_views_count: ({ seen_by }) => seen_by.length,
    was_seen_by_me: ({ seen_by }, { member }) => seen_by.includes(member.id),
    content_meta: ({ content }, { club }) =>
      videosIn(content, `http://${club.domain_name}/server/video-previews/${club.id}`),
    share_link: ({ id, team_id, share_link }, { club }) =>
      share_link === null ? null : `http://${club.domain_name}/in-club/boards/teams/${team_id}/posts/${id}`,
  },
  permissions: (post, context): Permissions => {
    const manager = isManager(post, context) || undefined;
    const staff = isStaff(context, post.team_id) || undefined;
    return {
      read: true,
      'create:74': true,
      'read:74': true,
      'update-content': manager,
      'toggle-comments': manager,
      delete: manager,
      notify: manager,
      'view-statistics': manager,
      pin: staff,
      manage: staff,
    };
  },
};

/** The walls of the teams and of the club. */
export const routes: RouteTable = {
  'GET posts': (context) => {
    const known = context
      .records(posts)
      .all()
      .filter((post) => mayRead(post, context));
    return listed(context, known, view);
  },
  'GET posts/{id}': (context) => shown(context, readable(context), view),
  'GET posts/{id}/votes': (context) => listed(context, votesOf(context, readable(context).id)),
  'GET posts/{id}/analytics': (context) => {
    const post = changeable(context, 'view-statistics');
    const readers = post.seen_by.length;
    return { members_reach: readers, users_reach: readers, total_views_count: readers * 2, members: [] };
  },

  /** One post a team; the members of these teams hear of it at once. */
  'POST posts': (context) => {
    const { team_ids, notify, choices, ...body } = context.filled('content', 'team_ids') as NewPost;
    if (!team_ids.length) throw invalid({ team_ids: 'Choose a team.' });
    if (!team_ids.every((id) => mayWrite(id, context))) throw new Refusal('Unauthorized');
    const labels = (choices ?? []).filter((label) => label.trim());
    if (body['with_survey'] && labels.length < 2) throw invalid({ choices: 'A poll needs two answers.' });
    const added = team_ids.map((team_id) => {
      const post = context.records(posts).add({
        ...draft(context, team_id),
        ...(body as Partial<Post>),
        ...(notify && { notified_at: now() }),
        type: labels.length ? 'survey' : '',
        team_id,
        team_ids: [team_id],
        content: markVideos(String(body['content'])),
      } as Omit<Post, 'id'>);
      post.survey_choices = labels.map((label, index) => ({ id: post.id * 100 + index, post_id: post.id, label }));
      numberParts(post);
      announce(context, team_id);
      return shown(context, post, view);
    });
    return created({ data: added });
  },
  'PUT posts/{id}': change,
  'PATCH posts/{id}': change,
  'DELETE posts/{id}': (context) => {
    context.records(posts).remove(changeable(context, 'delete').id);
    return noContent();
  },

  'POST post-votes': vote,
  'DELETE post-votes/{id}': (context) => {
    const { id, member_id } = context.record(postVotes, context.params['id']);
    if (member_id !== context.member.id) throw new Refusal('Unauthorized');
    context.records(postVotes).remove(id);
    return noContent();
  },

  'GET /server/video-previews/{club}': anyone(({ world, params }) => {
    const club = world.club(params['club']);
    if (!club) throw new Refusal('NotFound');
    return preview(club.ui_settings.color_scheme.light.primary.base);
  }),

  ...commentRoutes('posts', {
    comments: postComments,
    field: 'post_id',
    parent: readable,
    isOpen: ({ comments_enabled }) => comments_enabled,
    isManager,
    author: ({ team_id }, context) => currentAuthor(context, { isStaff: isStaff(context, team_id) }),
  }),
};

interface NewPost extends Record<string, unknown> {
  team_ids: number[];
  notify?: boolean;
  choices?: string[];
}

/** A post can be meant for some groups of the team only. */
function mayRead(post: Post, context: Context): boolean {
  if (!post.training_group_ids.length || isManager(post, context)) return true;
  const { records, member } = context;
  const place = records(teamMembers)
    .all()
    .find(({ team_id, member_id }) => team_id === post.team_id && member_id === member.id);
  return post.training_group_ids.some((id) =>
    records(trainingGroups)
      .get(id)
      ?.team_members_ids.includes(place?.id ?? 0),
  );
}

function mayWrite(teamId: number, context: Context): boolean {
  return !!teamPermissions(context.record(teams, teamId), context)['create:3'];
}

function readable(context: Context): Post {
  const post = context.record(posts, context.params['id']);
  if (!mayRead(post, context)) throw new Refusal('NotFound');
  return post;
}

function changeable(context: Context, word: string): Post {
  const post = readable(context);
  if (!view.permissions?.(post, context)[word]) throw new Refusal('Unauthorized');
  return post;
}

function draft(context: Context, teamId: number): Omit<Post, 'id'> {
  const { member } = context;
  return {
    team_id: teamId,
    member_id: member.id,
    title: null,
    content: '',
    type: '',
    author: currentAuthor(context, { isStaff: isStaff(context, teamId) }),
    created_at: now(),
    updated_at: now(),
    content_updated_at: null,
    notified_at: null,
    is_pinned: false,
    comments_enabled: true,
    choice_limit: null,
    can_vote_until: null,
    training_group_ids: [],
    images: [],
    attachments: [],
    survey_choices: [],
    seen_by: [member.id],
    deleted_at: null,
  };
}

/** Pictures and attachments come without ids, and all at once. */
function numberParts(post: Post): void {
  post.images = post.images.map((image, index) => ({ ...image, id: post.id * 100 + index, post_id: post.id }));
  post.attachments = post.attachments.map((file, index) => ({ ...file, id: post.id * 100 + index, post_id: post.id }));
}

const TEXT_FIELDS = ['title', 'content'];
const RIGHTS: Record<string, string> = { is_pinned: 'pin', comments_enabled: 'toggle-comments', notify: 'notify' };

function change(context: Context): object {
  const { notify, ...body } = context.body;
  const known = readable(context);
  const changed = Object.keys(context.body).filter((name) => context.body[name] !== (known[name] ?? false));
  for (const name of changed) changeable(context, RIGHTS[name] ?? 'update-content');
  const isRewritten = TEXT_FIELDS.some((name) => changed.includes(name));
  const post = context.records(posts).put(known.id, {
    ...body,
    ...(typeof body['content'] === 'string' && { content: markVideos(body['content']) }),
    ...(isRewritten && { content_updated_at: now() }),
    ...(notify === true && { notified_at: now() }),
    updated_at: now(),
  });
  numberParts(post);
  return shown(context, post, view);
}

function vote(context: Context): object {
  const choiceId = Number(context.filled('post_choice_id')['post_choice_id']);
  const { records, member } = context;
  const post = records(posts)
    .all()
    .find(({ survey_choices }) => survey_choices.some(({ id }) => id === choiceId));
  if (!post || !mayRead(post, context)) throw new Refusal('NotFound');
  if (post.can_vote_until && post.can_vote_until < now()) {
    throw new Refusal('ConditionsNotMet', { message: 'This poll has ended.' });
  }
  const own = votesOf(context, post.id).filter(({ member_id }) => member_id === member.id);
  if (own.some(({ post_choice_id }) => post_choice_id === choiceId)) throw new Refusal('Conflict');
  if (post.choice_limit === 1) own.forEach(({ id }) => records(postVotes).remove(id));
  else if (post.choice_limit !== null && own.length >= post.choice_limit) {
    throw new Refusal('ConditionsNotMet', { message: 'You have no vote left.' });
  }
  const author = currentAuthor(context, { isStaff: isStaff(context, post.team_id) });
  const about = { post_id: post.id, post_choice_id: choiceId, member_id: member.id };
  return created(records(postVotes).add({ ...about, created_at: now(), author }));
}

function announce({ live, club, records, member }: Context, team_id: number): void {
  const isForAll = records(teams).get(team_id)?.access_type === 'everyone';
  for (const { id, team_ids } of records(members).all()) {
    const isReader = id !== member.id && (isForAll || team_ids.includes(team_id));
    if (isReader) live.send(`club.${club.id}.member.${id}`, 'new.board.post', { team_id });
  }
}

/** Lists, links and emphasis stay; headings become bold lines. */
function simplified(html: string): string {
  return html.replace(/<h[1-6][^>]*>(.*?)<\/h[1-6]>/gs, '<p><strong>$1</strong></p>');
}

const preview = (club: string) =>
  bytes(MATCH_PHOTOS[6]({ home: club, away: '#CF3C4F' }), 'image/svg+xml', { 'Cache-Control': 'max-age=3600' });
