import { isPlainRecord } from '@core/lib/is-plain-record';
import { ApplicationEventSummary } from './application-event-summary';
import { EventPurpose } from './event-purpose';
import { NominationEventSummary } from './nomination-event-summary';
import { SimpleEventSummary } from './simple-event-summary';

/** How many have answered, and what: each purpose counts in its own way. */
export type EventSummary = SimpleEventSummary | NominationEventSummary | ApplicationEventSummary;

const SUMMARIES: Record<EventPurpose, new (data: unknown) => EventSummary> = {
  [EventPurpose.none]: SimpleEventSummary,
  [EventPurpose.nomination]: NominationEventSummary,
  [EventPurpose.application]: ApplicationEventSummary,
  [EventPurpose.organizing]: ApplicationEventSummary,
};

export function createEventSummary(summary: unknown, purpose: unknown): EventSummary | undefined {
  const known = Object.values(EventPurpose).find((value) => value === purpose);
  return known && isPlainRecord(summary) ? new SUMMARIES[known](summary) : undefined;
}
