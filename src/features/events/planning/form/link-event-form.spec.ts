import { FormBuilder } from '@angular/forms';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { EventType } from '../../records/event-type';
import { type EventFormGroup, buildEventForm } from './event-form-group';
import { linkEventForm } from './link-event-form';

const at = (hour: number, minute = 0, day = 4): Date => new Date(2027, 0, day, hour, minute);
const from = (hour: number, day = 4) => new NullableDateTimeRange({ from: at(hour, 0, day), to: at(hour + 1, 0, day) });
const TRAINING = new EventType({ id: 1, name: 'Training', default_duration: 90, default_notify_upcoming_before: 300 });

describe('linkEventForm', () => {
  let form: EventFormGroup;
  let isNew: boolean;

  beforeEach(() => {
    isNew = true;
    form = buildEventForm(new FormBuilder());
    linkEventForm(form, () => isNew).subscribe();
  });

  it('lets a type propose name and end until somebody decides otherwise', () => {
    const { event_type, name, range } = form.controls;
    range.setValue(from(10));
    event_type.setValue(TRAINING);
    expect([name.value, range.value?.to]).toEqual(['Training', at(11, 30)]);

    event_type.setValue(new EventType({ id: 2, name: 'Match' }));
    expect([name.value, range.value?.to]).toEqual(['Match', at(11)]);

    name.setValue('Derby');
    range.markAsDirty();
    range.setValue(from(15));
    event_type.setValue(TRAINING);
    expect([name.value, range.value?.to]).toEqual(['Derby', at(16)]);
  });

  it('leaves a stored event alone', () => {
    isNew = false;
    form.controls.range.setValue(from(10));
    form.controls.event_type.setValue(TRAINING);
    expect([form.value.name, form.value.range?.to]).toEqual([null, at(11)]);
  });

  it('reminds before the start that holds when the reminder is switched on, and follows it', () => {
    const { event_type, range, upcoming_notification_type: reminder, notify_upcoming_at: reminded } = form.controls;
    range.setValue(from(18));
    event_type.setValue(TRAINING);
    expect(reminded.value).toBeNull();
    range.setValue(from(18, 11));
    reminder.enable();
    expect(reminded.value).toEqual(at(13, 0, 11));
    range.setValue(from(19, 11));
    expect(reminded.value).toEqual(at(14, 0, 11));

    // One that goes out after the start stays, until the start has passed it by.
    reminded.setValue(at(19, 30, 11));
    range.setValue(from(20, 11));
    expect(reminded.value).toEqual(at(19, 30, 11));
    range.setValue(from(21, 11));
    expect(reminded.value).toEqual(at(20, 30, 11));

    reminder.disable();
    reminder.setValue(null);
    expect([reminded.value, reminded.enabled]).toEqual([null, false]);
    reminder.enable();
    expect([reminder.value, reminded.value]).toEqual([1, at(16, 0, 11)]);
  });

  it('keeps the substitutes while a new number of places is typed', () => {
    const { capacity_main: main, capacity_alt: alternate } = form.controls;
    main.enable();
    expect([main.value, alternate.value, alternate.enabled]).toEqual([1, 0, true]);
    main.setValue(10);
    alternate.setValue(2);
    main.setValue(null);
    expect(alternate.enabled).toBe(false);
    main.setValue(15);
    expect([alternate.value, alternate.enabled]).toEqual([2, true]);
    for (const count of [0, -3]) {
      main.setValue(count);
      expect(main.value).toBe(1);
    }

    main.disable();
    main.setValue(null);
    main.enable();
    expect([main.value, alternate.value, alternate.enabled]).toEqual([null, 0, false]);
  });

  it('repeats every week until a day that must be named, whatever the gateway has refused', () => {
    const { period_type: period, repetition_end: end } = form.controls;
    period.enable();
    expect([period.value, end.valid]).toEqual(['every_week', false]);
    period.setValue('every_month');
    period.setErrors({ apiValidationError: 'No' });
    expect(period.value).toBe('every_month');
    end.setValue(at(0));
    period.disable();
    expect([end.value, end.enabled]).toEqual([null, false]);
  });

  it('asks for another end when the first event moves past the last', () => {
    const { period_type: period, repetition_end: end, range } = form.controls;
    period.enable();
    end.setValue(at(0, 0, 11));
    range.setValue(from(18, 11));
    expect(end.value).toEqual(at(0, 0, 11));
    range.setValue(from(18, 12));
    expect([end.value, form.valid]).toEqual([null, false]);
  });

  it('keeps no sheet of the whole club', () => {
    form.controls.event_type.setValue(new EventType({ id: 1, name: 'Training', has_attendance: true }));
    form.controls.team_chooser.controls.is_for_club.setValue(true);
    expect(form.value.event_type).toBeNull();
  });
});
