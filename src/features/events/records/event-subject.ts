import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { Event } from './event';
import type { EventSpecificType } from './event-specific-type';

interface EventRowData {
  summary?: unknown;
  event_type?: { has_attendance?: boolean | null } | null;
}

/** A row of the events grid. */
export type EventRow = DynamicDataViewDataItem<EventRowData>;
/** Lists of records and of rows tell their events apart in the same way. */
export type EventSubject = Event | EventRow;

export const getEventSpecificType = (subject: EventSubject): EventSpecificType | undefined =>
  read(subject).specificType;
export const hasEventPurpose = (subject: EventSubject): boolean => read(subject).hasPurpose;
export const isEventWithoutPurpose = (subject: EventSubject): boolean => read(subject).isWithoutPurpose;
export const isNominationEvent = (subject: EventSubject): boolean => read(subject).isNomination;
export const isApplicationEvent = (subject: EventSubject): boolean => read(subject).isApplication;
export const isOrganizingEvent = (subject: EventSubject): boolean => read(subject).isOrganizing;
export const getPositiveAttendance = (subject: EventSubject): number => read(subject).positiveAttendance;

/** A row always knows whether it is past; its end comes only with the column that shows it. */
export function isPastEvent(subject: EventSubject): boolean {
  const known = subject instanceof Event ? undefined : valueOf(subject, 'is_past');
  return typeof known === 'boolean' ? known : read(subject).is_past;
}

export function canSetEventPurpose(subject: EventSubject): boolean {
  const event = read(subject);
  return event.isSimpleEvent && !event.is_archived && !isPastEvent(subject);
}

function read(subject: EventSubject): Event {
  if (subject instanceof Event) return subject;
  const { extra_data } = subject;
  return new Event({
    purpose: valueOf(subject, 'purpose'),
    is_archived: valueOf(subject, 'is_archived'),
    event_type: extra_data?.event_type,
    summary: extra_data?.summary,
    range: { to: valueOf(subject, 'range_to') },
  });
}

const valueOf = ({ properties }: EventRow, name: string): unknown => properties?.[name]?.value;
