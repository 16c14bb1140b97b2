import { FormBuilder } from '@angular/forms';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { Event } from '../../records/event';
import { EventAttendance } from '../../records/event-attendance';
import { EventType } from '../../records/event-type';
import { buildEventForm } from './event-form-group';
import { keepChanges, readEventForm, readNewEvent } from './read-event-form';

const range = { from: new Date(2027, 0, 4, 18), to: new Date(2027, 0, 4, 19) };

describe('keepChanges', () => {
  const stored = new Event({ id: 7 });
  const before = new Event({
    name: 'Training',
    range,
    description: '<p>Shoes</p>',
    capacity_main: 10,
    capacity_alt: 0,
    place_id: 5,
    place: null,
  });

  it.each<[string, Partial<Event>, object]>([
    ['nothing', {}, {}],
    ['the name', { name: 'Match' }, { name: 'Match' }],
    ['the description away', { description: null }, { description: null }],
    ['the place to one in words', { place_id: null, place: 'Park' }, { place_id: null, place: 'Park' }],
    ['the capacity', { capacity_main: 15 }, { capacity_main: 15 }],
  ])('changes %s and nothing else', (_name, change, expected) => {
    const event = keepChanges(stored, before, new Event({ ...before, ...change, notify: false }));
    expect(event.id).toBe(7);
    expect(event.inUpdateFormat).toEqual({ notify: false, ...expected });
  });
});

describe('readNewEvent', () => {
  const build = (type: object) => {
    const form = buildEventForm(new FormBuilder());
    form.patchValue({
      event_type: new EventType({ id: 1, ...type }),
      name: 'Training',
      season_id: AdditionalSeasonChoice.noSeason,
      event_attendances: [3, 4].map((member_id) => new EventAttendance({ member_id, attendance_type_id: 1 })),
    });
    form.controls.team_chooser.patchValue({ team_ids: [5] });
    return form;
  };

  it('has players only where they count, and nothing of what is switched off', () => {
    expect(readNewEvent(build({ has_attendance: true })).inCreateFormat).toMatchObject({
      event_type_id: 1,
      season_id: null,
      team_ids: [5],
      attendants: { member_ids: [3, 4], attendance_type_id: 1, position_id: null, note: null },
      description: null,
      capacity_main: null,
      capacity_alt: null,
      upcoming_notification_type: 0,
      notify_upcoming_at: null,
      period_type: null,
      attachments: [],
    });
    expect(readNewEvent(build({ has_attendance: false })).inCreateFormat).toMatchObject({ attendants: null });
  });

  it('has no substitutes without a number of places', () => {
    const form = build({});
    form.controls.capacity_main.enable();
    form.patchValue({ capacity_main: null, capacity_alt: 2 });
    expect(readEventForm(form)).toMatchObject({ capacity_main: null, capacity_alt: 0 });
  });
});
