import { Field, FieldInCreateFormat } from '@core/entity/field';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { Comment } from '@core/records/comment';
import { REFERENCE_TYPE } from '@core/values/reference-type';

export class EventComment extends Comment {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.eventComment;

  @FieldInCreateFormat() @Field('Number') event_id?: number | null;
  @Field([() => EventComment]) responses!: EventComment[] | null;

  constructor(data?: unknown) {
    super(data);
    this.responses ??= null;
    const eventId = isPlainRecord(data) && Number(data['base_entity_id']);
    if (eventId) this.event_id = eventId;
  }

  /** The name by which comments of all kinds know what they belong to. */
  get base_entity_id(): number | null | undefined {
    return this.event_id;
  }

  set base_entity_id(id: number | null | undefined) {
    this.event_id = id;
  }
}
