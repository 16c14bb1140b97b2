import { created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { members } from '../data/members.ts';
import { type Post, postComments, posts } from '../data/posts.ts';

const view: View<Post> = {
  search: ['content', 'author.name'],
  always: () => ({ seen_by: undefined }),
  relations: {
    comments_count: ({ id }, { records }) =>
      records(postComments)
        .all()
        .filter((one) => one.post_id === id).length,
    was_seen_by_me: ({ seen_by }, { member }) => seen_by.includes(member.id),
    my_votes: () => [],
    content_meta: () => [],
    share_link: () => null,
  },
  permissions: (post, context) => (mayChange(post, context) ? { write: true, delete: true } : { read: true }),
};

const mayChange = ({ member_id }: Post, { member, user }: Context): boolean => member_id === member.id || user.is_admin;

/** The walls of the teams and of the club. */
export const routes: RouteTable = {
  'GET posts': (context) => listed(context, context.records(posts).all(), view),
  'GET posts/{id}': (context) => shown(context, context.record(posts, context.params.id), view),
  'GET posts/{id}/comments': (context) => {
    const { id } = context.record(posts, context.params.id);
    const comments = context
      .records(postComments)
      .all()
      .filter(({ post_id }) => post_id === id);
    return listed(context, comments);
  },

  /** One post a team; the members of these teams hear of it at once. */
  'POST posts': (context) => {
    const { team_ids, ...body } = context.filled('content') as { team_ids?: number[] };
    const added = (team_ids?.length ? team_ids : [null]).map((team_id) => {
      const post = context.records(posts).add({ ...draft(context), ...body, team_id } as Omit<Post, 'id'>);
      announce(context, team_id);
      return shown(context, post, view);
    });
    return created(added);
  },
  'PUT posts/{id}': change,
  'PATCH posts/{id}': change,
  'DELETE posts/{id}': (context) => {
    context.records(posts).remove(ownPost(context).id);
    return noContent();
  },
};

function draft({ member }: Context) {
  const name = `${member.first_name} ${member.last_name}`;
  return {
    member_id: member.id,
    author: { type: 1, name, member_id: member.id, member_image_id: member.image_id },
    created_at: now(),
    content_updated_at: now(),
    images: [],
    attachments: [],
    seen_by: [member.id],
    deleted_at: null,
  };
}

function ownPost(context: Context): Post {
  const post = context.record(posts, context.params.id);
  if (!mayChange(post, context)) throw new Refusal('Unauthorized');
  return post;
}

function change(context: Context): object {
  return shown(context, context.records(posts).put(ownPost(context).id, context.body), view);
}

function announce({ live, club, records, member }: Context, team_id: number | null): void {
  for (const { id, team_ids } of records(members).all()) {
    const isReader = id !== member.id && (team_id === null || team_ids.includes(team_id));
    if (isReader) live.send(`club.${club.id}.member.${id}`, 'new.board.post', { team_id });
  }
}
