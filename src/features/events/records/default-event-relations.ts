import { EventRelation } from './event-relation';

/** What cards and drawers of events ask for. */
export const DEFAULT_EVENT_RELATIONS: readonly string[] = [
  EventRelation.event_type,
  EventRelation.related_place,
  EventRelation.comments_count,
  EventRelation.related_team_ids,
  EventRelation.team_ids,
  EventRelation.training_group_ids,
  EventRelation.summary,
  EventRelation.my_covid_infectivity,
  EventRelation.attachments,
];
