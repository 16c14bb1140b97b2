import type { Comment } from '@core/records/comment';
import type { EntityClass } from '@core/lib/nested-factory';

/** A comment that knows what it belongs to, whatever its own field for that is called. */
export interface CommentOfParent extends Comment {
  base_entity_id?: number | null;
}

export type CommentClass<C extends CommentOfParent = CommentOfParent> = EntityClass<C>;
