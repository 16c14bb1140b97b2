import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { Event } from '../../records/event';
import type { EventAttendance } from '../../records/event-attendance';
import { EventAttendants } from '../../records/event-attendants';
import { type EventFormGroup, knownType } from './event-form-group';

/** The event as the form describes it. A section that is off says that there is nothing of the kind. */
export function readEventForm(form: EventFormGroup): Event {
  return new Event(readFields(form));
}

/** With what can't be changed later. */
export function readNewEvent(form: EventFormGroup): Event {
  const { event_type, season_id, event_attendances, period_type, repetition_end, attachments } = form.controls;
  const season = season_id.value;
  return new Event({
    ...readFields(form),
    ...(period_type.enabled && { period_type: period_type.value, repetition_end: repetition_end.value }),
    ...(attachments.enabled && { attachments: attachments.value }),
    season_id: season && season !== AdditionalSeasonChoice.noSeason ? season : null,
    ...form.controls.team_chooser.value,
    attendants: knownType(event_type.value)?.has_attendance ? toAttendants(event_attendances.value) : null,
  });
}

/**
 * Only what somebody has changed. The rest may hold more than the form shows: headings and pictures in a description, a
 * capacity without a number, a later training of the same repetition that takes place elsewhere.
 */
export function keepChanges(stored: Event, before: Event, now: Event): Event {
  const [old, wanted] = [before.inUpdateFormat ?? {}, now.inUpdateFormat ?? {}];
  const isChanged = (name: string): boolean => JSON.stringify(wanted[name]) !== JSON.stringify(old[name]);
  const changes = Object.entries(now).filter(([name]) => name in wanted && isChanged(name));
  return new Event({
    id: stored.id,
    _permissions: stored._permissions,
    notify: now.notify,
    ...Object.fromEntries(changes),
  });
}

function readFields(form: EventFormGroup) {
  const { description, capacity_main: main, capacity_alt: alternate, upcoming_notification_type } = form.controls;
  const { event_type, place, notify_upcoming_at, name, short_description, range, notify } = form.getRawValue();
  const isReminded = upcoming_notification_type.enabled;
  const substitutes = main.value === null ? 0 : alternate.value;
  return {
    name,
    short_description,
    range,
    notify,
    event_type_id: knownType(event_type)?.id,
    place_id: place?.placeId,
    place: place?.place,
    description: description.enabled ? description.value : null,
    capacity_main: main.enabled ? main.value : null,
    capacity_alt: main.enabled ? substitutes : null,
    upcoming_notification_type: isReminded ? upcoming_notification_type.value : 0,
    notify_upcoming_at: isReminded ? notify_upcoming_at : null,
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
