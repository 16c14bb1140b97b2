import { EventRelation } from '../records/event-relation';

/** What every list asks for that shows events as rows. */
export const EVENT_ITEM_RELATIONS: readonly string[] = [
  EventRelation.attendance_state,
  EventRelation.comments_count,
  EventRelation.event_type,
  EventRelation.extra_amount_currency_id,
  EventRelation.my_attendance,
  EventRelation.related_place,
  EventRelation.related_team_ids,
  EventRelation.summary,
  EventRelation.attachments,
];
