import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { Event } from '../../records/event';
import { EventAttendants } from '../../records/event-attendants';
import type { EventAttendance } from '../../records/event-attendance';
import { type EventFormGroup, knownType } from './event-form-group';

/** What sections that may be off say about an event. */
export type OptionalValues = Pick<Event, 'description' | 'capacity_main' | 'capacity_alt'>;

/** Null for a section that is off. */
export function readOptionalValues({ controls }: EventFormGroup): OptionalValues {
  const { description, capacity_main: main, capacity_alt: alternate } = controls;
  const substitutes = main.value === null ? 0 : alternate.value;
  return {
    description: description.enabled ? description.value : null,
    capacity_main: main.enabled ? main.value : null,
    capacity_alt: main.enabled ? substitutes : null,
  };
}

/**
 * Only what has been changed: the little editor would drop headings and pictures of an older description, and a capacity
 * without a number means something else than none.
 */
export function pickChangedValues(before: OptionalValues, now: OptionalValues): Partial<OptionalValues> {
  const changed = Object.entries(now).filter(([name, value]) => value !== before[name as keyof OptionalValues]);
  const isUnlimitedNow = now.capacity_main === null && before.capacity_main !== null;
  return { ...(isUnlimitedNow && { capacity_alt: now.capacity_alt }), ...Object.fromEntries(changed) };
}

/** The event as the form describes it. A stored one gets only what may have changed. */
export function readEventForm(form: EventFormGroup, stored: Event | null, optional: Partial<OptionalValues>): Event {
  const value = form.getRawValue();
  const { controls } = form;
  const isReminded = controls.upcoming_notification_type.enabled;
  const basics = {
    _permissions: stored?._permissions,
    id: stored?.id,
    name: value.name,
    short_description: value.short_description,
    range: value.range,
    event_type_id: knownType(value.event_type)?.id,
    place_id: value.place?.placeId,
    place: value.place?.place,
    notify: value.notify,
    upcoming_notification_type: isReminded ? value.upcoming_notification_type : 0,
    notify_upcoming_at: isReminded ? value.notify_upcoming_at : null,
    ...optional,
  };
  return new Event(stored?.id ? basics : { ...basics, ...readNewEvent(form) });
}

/** What can't be changed later. */
function readNewEvent(form: EventFormGroup) {
  const { event_type, season_id, event_attendances, period_type, repetition_end, attachments } = form.controls;
  const season = season_id.value;
  return {
    ...(period_type.enabled && { period_type: period_type.value, repetition_end: repetition_end.value }),
    ...(attachments.enabled && { attachments: attachments.value }),
    season_id: season && season !== AdditionalSeasonChoice.noSeason ? season : null,
    ...form.controls.team_chooser.value,
    attendants: knownType(event_type.value)?.has_attendance ? toAttendants(event_attendances.value) : null,
  };
}

/** They were all chosen with the same answer. */
function toAttendants(attendances: readonly EventAttendance[] | null): EventAttendants | null {
  const first = attendances?.[0];
  if (!first) return null;
  return new EventAttendants({
    member_ids: attendances.map(({ member_id }) => member_id),
    attendance_type_id: first.attendance_type_id,
    position_id: first.position_id || null,
    note: first.note || null,
  });
}
