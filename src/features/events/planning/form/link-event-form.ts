import { addMinutes } from 'date-fns/addMinutes';
import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { startOfDay } from 'date-fns/startOfDay';
import { type Observable, defer, distinctUntilChanged, filter, merge, skip, tap } from 'rxjs';
import { DateTimeRange } from '@core/values/date-time-range';
import type { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { observeRealValueChanges } from '@forms/controls/fulltext-select/observe-real-value-changes';
import { DEFAULT_EVENT_DURATION_MINUTES, DEFAULT_NOTIFY_UPCOMING_MINUTES } from '../../records/event';
import type { EventType } from '../../records/event-type';
import {
  DEFAULT_PERIOD,
  DEFAULT_REMINDER_TYPE,
  type EventFormGroup,
  knownType,
  watchEnabled,
  watchValue,
} from './event-form-group';

/** How long events of a type last, in minutes. */
export const durationOf = (type: EventType | null | undefined): number =>
  type?.default_duration ?? DEFAULT_EVENT_DURATION_MINUTES;

/** How long before events of a type their reminder goes out, in minutes. */
const leadOf = (type: EventType | null | undefined): number =>
  type?.default_notify_upcoming_before ?? DEFAULT_NOTIFY_UPCOMING_MINUTES;

/** Keeps the fields of an event in step with each other while somebody listens. */
export function linkEventForm(form: EventFormGroup, isNew: () => boolean): Observable<unknown> {
  return merge(
    proposeNameAndEnd(form, isNew),
    linkPeriod(form),
    linkCapacity(form),
    linkReminder(form),
    refuseAttendanceOfClub(form, isNew),
  );
}

/** A type proposes the name and the end of a new event, until somebody decides otherwise. */
function proposeNameAndEnd({ controls: { event_type, name, range } }: EventFormGroup, isNew: () => boolean) {
  return defer(() => {
    let proposedName: string | null = null;
    /** What the page brings along counts as proposed, too: it is the day that was tapped in the calendar. */
    let proposedRange = range.value;
    return merge(
      watchValue(range).pipe(
        filter(() => !range.dirty),
        tap((value) => (proposedRange = value)),
      ),
      observeRealValueChanges(event_type).pipe(
        distinctUntilChanged(),
        filter((type) => !!type && isNew()),
        tap((type) => {
          if (!name.value || name.value === proposedName) {
            proposedName = type?.name ?? null;
            name.setValue(proposedName);
          }
          const from = range.value?.from;
          if (from && range.value === proposedRange) {
            proposedRange = new DateTimeRange({ from, to: addMinutes(from, durationOf(type)) });
            range.setValue(proposedRange);
          }
        }),
      ),
    );
  });
}

/** A repetition that would be over before it begins would silently be a single event. */
export const endsTooEarly = (end: Date | null, range: NullableDateTimeRange | null): boolean =>
  !!end && !!range?.from && end < startOfDay(range.from);

function linkPeriod({ controls: { period_type: period, repetition_end: end, range } }: EventFormGroup) {
  return merge(
    watchEnabled(period).pipe(
      tap((isOn) => {
        if (isOn) {
          period.setValue(DEFAULT_PERIOD);
          end.enable();
        } else {
          end.reset(null);
          end.disable();
        }
      }),
    ),
    watchValue(range).pipe(tap((value) => endsTooEarly(end.value, value) && end.setValue(null))),
  );
}

/** Substitutes come after a number of places. They are kept while somebody types a new number. */
function linkCapacity({ controls: { capacity_main: main, capacity_alt: alternate } }: EventFormGroup) {
  return merge(
    watchEnabled(main).pipe(tap((isOn) => isOn || alternate.setValue(0))),
    watchValue(main).pipe(tap((count) => count !== null && count < 1 && main.setValue(1))),
    merge(watchEnabled(main), watchValue(main)).pipe(
      tap(() => {
        const isOn = main.enabled && main.value !== null;
        if (isOn && alternate.disabled) alternate.enable();
        else if (!isOn && alternate.enabled) alternate.disable();
      }),
    ),
  );
}

/** The reminder keeps its distance to the start. One that goes out after the start stays where it is. */
function linkReminder({ controls }: EventFormGroup) {
  const { event_type, range, notify_upcoming_at: at, upcoming_notification_type: type } = controls;
  return defer(() => {
    let lead = leadOf(null);
    let distance: number | null = null;
    const start = (): Date | null => range.value?.from ?? null;

    const follow = (): void => {
      const from = start();
      if (at.disabled || !from) return;
      if (distance !== null && distance < 0) distance = at.value && differenceInMinutes(from, at.value);
      else at.setValue(addMinutes(from, -(distance ?? lead)));
    };
    return merge(
      observeRealValueChanges(event_type).pipe(tap((chosen) => (lead = leadOf(chosen)))),
      watchEnabled(type).pipe(
        tap((isOn) => {
          if (!isOn) {
            at.reset(null);
            at.disable();
            return;
          }
          type.setValue(type.value || DEFAULT_REMINDER_TYPE);
          distance = null;
          at.enable();
          if (!at.value) follow();
        }),
      ),
      watchMoment(watchValue(at)).pipe(
        tap((value) => {
          const from = start();
          if (from && value) distance = differenceInMinutes(from, value);
        }),
      ),
      watchMoment(watchValue(range), (value) => value?.from).pipe(tap(follow)),
    );
  });
}

const watchMoment = <T>(
  values$: Observable<T>,
  momentOf: (value: T) => Date | null | undefined = (value) => value as Date | null,
): Observable<T> =>
  values$.pipe(
    distinctUntilChanged((before, now) => momentOf(before)?.getTime() === momentOf(now)?.getTime()),
    skip(1),
  );

/** Nobody plans a sheet of the whole club. An event that stands keeps its type. */
function refuseAttendanceOfClub({ controls: { event_type, team_chooser } }: EventFormGroup, isNew: () => boolean) {
  return watchValue(team_chooser.controls.is_for_club).pipe(
    filter((isForClub) => !!isForClub && isNew() && !!knownType(event_type.value)?.has_attendance),
    tap(() => event_type.setValue(null)),
  );
}
