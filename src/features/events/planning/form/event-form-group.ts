import { type AbstractControl, type FormBuilder, Validators } from '@angular/forms';
import { type Observable, defer, distinctUntilChanged, map, startWith } from 'rxjs';
import type { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import type { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import {
  type InitialValueIdentifier,
  isInitialValueIdentifier,
} from '@forms/controls/fulltext-select/initial-value-identifier';
import type { EventAttachment } from '../../records/event-attachment';
import type { EventAttendance } from '../../records/event-attendance';
import type { EventType } from '../../records/event-type';
import type { PlaceChoice } from '../place/place-choice';

export const DEFAULT_PERIOD = 'every_week';
export const DEFAULT_REMINDER_TYPE = 1;

/** Off: the control is disabled, its section hidden, and nothing of it holds. */
const off = <T>(value: T) => ({ value, disabled: true });

export function buildEventForm(builder: FormBuilder) {
  const { required } = Validators;
  return builder.group({
    event_type: builder.control<EventType | InitialValueIdentifier | null>(null, required),
    name: builder.control<string | null>(null, required),
    short_description: builder.control<string | null>(null),
    range: builder.control<NullableDateTimeRange | null>(null, required),
    place: builder.control<PlaceChoice | null>(null),
    description: builder.control<string | null>(off(null), { updateOn: 'change' }),
    capacity_main: builder.control<number | null>(off(1)),
    capacity_alt: builder.control<number | null>(off(0), required),
    notify: builder.control<boolean | null>(false),
    upcoming_notification_type: builder.control<number | null>(off(DEFAULT_REMINDER_TYPE)),
    notify_upcoming_at: builder.control<Date | null>(off(null), required),
    period_type: builder.control<string | null>(off(DEFAULT_PERIOD)),
    repetition_end: builder.control<Date | null>(off(null), required),
    attachments: builder.control<EventAttachment[] | null>(off([])),
    season_id: builder.control<number | AdditionalSeasonChoice | null>(null, required),
    team_chooser: builder.group({
      is_for_club: builder.control<boolean | null>(false),
      team_ids: builder.control<number[] | null>([], required),
      with_training_groups: builder.control<boolean | null>(false),
      training_group_ids: builder.control<number[] | null>([]),
    }),
    event_attendances: builder.control<EventAttendance[]>([]),
  });
}

export type EventFormGroup = ReturnType<typeof buildEventForm>;

/** Null also while the type of a stored event is still on its way. */
export const knownType = (type: EventType | InitialValueIdentifier | null): EventType | null =>
  isInitialValueIdentifier(type) ? null : type;

/** The value of a control and all that follow. */
export const watchValue = <T>(control: AbstractControl<T>): Observable<T> =>
  defer(() => control.valueChanges.pipe(startWith(control.value), distinctUntilChanged()));

/** Whether a control is on. A refusal by the gateway changes its status as well, but not this. */
export const watchEnabled = (control: AbstractControl): Observable<boolean> =>
  defer(() =>
    control.statusChanges.pipe(
      startWith(null),
      map(() => control.enabled),
      distinctUntilChanged(),
    ),
  );
