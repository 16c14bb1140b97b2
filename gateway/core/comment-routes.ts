import type { Comment } from '../data/comments.ts';
import { created, noContent } from './answer.ts';
import type { Collection } from './collection.ts';
import type { Context } from './context.ts';
import { now } from './dates.ts';
import { type View, listed, shown } from './lists.ts';
import { Refusal, invalid } from './refusal.ts';
import type { RouteTable } from './routes.ts';

export interface Commented<P extends { id: number }> {
  comments: Collection<Comment>;
  /** How a comment names what it belongs to, such as "post_id". */
  field: string;
  /** What the path names; refuses those who mustn't read it. */
  parent: (context: Context) => P;
  isOpen: (parent: P, context: Context) => boolean;
  /** These read private comments too, and may delete any. */
  isManager: (parent: P, context: Context) => boolean;
  author: (parent: P, context: Context) => object;
}

/** Everything below `…/{id}/comments`, for records of any kind. */
export function commentRoutes<P extends { id: number }>(path: string, commented: Commented<P>): RouteTable {
  const { comments, field, parent, isOpen, isManager, author } = commented;

  const allOf = (context: Context): Comment[] => {
    const owner = parent(context);
    const mayReadAll = isManager(owner, context);
    return context
      .records(comments)
      .all()
      .filter((comment) => comment[field] === owner.id)
      .filter(({ is_visible, member_id }) => is_visible || mayReadAll || member_id === context.member.id);
  };

  const one = (context: Context): Comment => {
    const found = allOf(context).find(({ id }) => String(id) === context.params['comment']);
    if (!found) throw new Refusal('NotFound');
    return found;
  };

  const view: View<Comment> = {
    always: ({ content }, { search }) => (search.get('format') === 'html' ? { content: asHtml(content) } : {}),
    relations: {
      responses_count: ({ id }, { records }) =>
        records(comments)
          .all()
          .filter(({ parent_id }) => parent_id === id).length,
      member: () => undefined,
    },
    permissions: ({ member_id }, context) => {
      const isOwn = member_id === context.member.id || undefined;
      return { read: true, update: isOwn, delete: isOwn ?? (isManager(parent(context), context) || undefined) };
    },
  };

  const mayDo = (comment: Comment, context: Context, word: 'update' | 'delete'): void => {
    if (!view.permissions?.(comment, context)[word]) throw new Refusal('Unauthorized');
  };

  return {
    [`GET ${path}/{id}/comments`]: (context) => listed(context, allOf(context), view),
    [`GET ${path}/{id}/comments/{comment}`]: (context) => shown(context, one(context), view),
    [`GET ${path}/{id}/comments/{comment}/responses`]: (context) => {
      const { id } = one(context);
      return listed(
        context,
        allOf(context).filter(({ parent_id }) => parent_id === id),
        view,
      );
    },

    [`POST ${path}/{id}/comments`]: (context) => {
      const owner = parent(context);
      if (!isOpen(owner, context)) throw new Refusal('ConditionsNotMet', { message: 'The comments are closed.' });
      const { parent_id = null, is_visible = true } = context.body as Partial<Comment>;
      const root = parent_id === null || allOf(context).find(({ id }) => id === parent_id);
      if (!root || (root !== true && root.parent_id)) throw new Refusal('NotFound');
      const comment = context.records(comments).add({
        [field]: owner.id,
        parent_id,
        member_id: context.member.id,
        content: textOf(context),
        is_visible,
        created_at: now(),
        content_updated_at: null,
        author: author(owner, context),
      });
      return created(shown(context, comment, view));
    },
    [`PATCH ${path}/{id}/comments/{comment}`]: (context) => {
      const comment = one(context);
      mayDo(comment, context, 'update');
      const changes = { content: textOf(context), content_updated_at: now() };
      return shown(context, context.records(comments).put(comment.id, changes), view);
    },
    /** The answers go with their comment. */
    [`DELETE ${path}/{id}/comments/{comment}`]: (context) => {
      const comment = one(context);
      mayDo(comment, context, 'delete');
      const records = context.records(comments);
      for (const { id } of records.all().filter(({ parent_id }) => parent_id === comment.id)) records.remove(id);
      records.remove(comment.id);
      return noContent();
    },
  };
}

function textOf(context: Context): string {
  const text = String(context.filled('content')['content']).trim();
  if (!text) throw invalid({ content: 'Write something first.' });
  return text;
}

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

function asHtml(text: string): string {
  return text
    .replace(/[&<>]/g, (character) => ENTITIES[character])
    .replace(/https?:\/\/[^\s<"]+[^\s<".,;:!?)]/g, (address) => `<a href="${address}">${address}</a>`)
    .replace(/\n/g, '<br>');
}
