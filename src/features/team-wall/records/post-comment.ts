import { Field, FieldInCreateFormat } from '@core/entity/field';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { Comment } from '@core/records/comment';
import { REFERENCE_TYPE } from '@core/values/reference-type';

export class PostComment extends Comment {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.postComment;

  @FieldInCreateFormat() @Field('Number') post_id?: number | null;
  responses: PostComment[] | null;

  constructor(data?: unknown) {
    super(data);
    const { responses, base_entity_id } = isPlainRecord(data) ? data : {};
    this.responses = Array.isArray(responses) ? responses.map((response) => new PostComment(response)) : null;
    if (base_entity_id) this.base_entity_id = base_entity_id as number;
  }

  /** The name under which the comments' elements know what a comment belongs to. */
  get base_entity_id(): number | null | undefined {
    return this.post_id;
  }

  set base_entity_id(id: number | null | undefined) {
    this.post_id = id;
  }
}
