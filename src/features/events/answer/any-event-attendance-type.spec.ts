import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { AttendanceType } from '../records/attendance-type';
import { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';
import { AnyEventAttendanceTypePipe } from './any-event-attendance-type.pipe';
import { AttendanceTypesAsDropdownItemsPipe } from './attendance-types-as-dropdown-items.pipe';
import { EventAttendanceStatusPipe } from './event-attendance-status.pipe';

describe('AnyEventAttendanceTypePipe', () => {
  const words = {
    'modules.events/presence_status.coming.abbr': 'yes',
    'modules.events/presence_status.missing.abbr': 'no',
    'modules.events/presence_status.open.abbr': 'none',
  };
  const past = { range: { to: '2001-01-01 10:00:00' } };
  it.each([
    ['none', { is_attending: true }, {}, 'yes'],
    ['none', { is_attending: false }, {}, 'no'],
    ['none', {}, {}, 'none'],
    ['nomination', { is_approved: true }, {}, 'none'],
    ['nomination', { is_approved: true, is_attending: true }, {}, 'yes'],
    ['nomination', { is_approved: true, is_attending: false }, {}, 'no'],
    ['nomination', { is_approved: false, is_attending: true }, {}, 'no'],
    ['nomination', { is_attending: true }, {}, 'no'],
    ['application', { is_attending: true }, {}, 'none'],
    ['application', { is_attending: true, is_approved: false }, {}, 'no'],
    ['application', { is_attending: true }, past, 'no'],
    ['organizing', { is_attending: false, is_approved: true }, past, 'yes'],
    ['none', null, {}, 'none'],
    ['none', null, past, 'no'],
  ])('%s with %o means %o: %s', (purpose, attendance, more, meaning) => {
    const event = new Event({ purpose, ...more });
    TestBed.configureTestingModule({ providers: [provideI18nTesting(words), AnyEventAttendanceTypePipe] });
    const pipe = TestBed.inject(AnyEventAttendanceTypePipe);
    const type = pipe.transform(attendance && new EventAttendance(attendance), event);
    expect([type?.meaning, type?.label]).toEqual([meaning, meaning]);
  });
});

it('whoever has answered that they don’t know yet has answered', () => {
  TestBed.configureTestingModule({ providers: [provideI18nTesting(), EventAttendanceStatusPipe] });
  const attendance = new EventAttendance({ is_attending: null, attendance_type: { id: 6, label: 'Don’t know yet' } });
  const status = TestBed.inject(EventAttendanceStatusPipe).transform(new Event({ purpose: 'none' }), attendance, 'val');
  expect(status?.text).toBe('Don’t know yet');
});

describe('AttendanceTypesAsDropdownItemsPipe', () => {
  const coming = new AttendanceType({ id: 1, label: 'Coming', meaning: 'yes' });
  const ill = new AttendanceType({ id: 2, label: 'Ill', meaning: 'no' });
  const full = { purpose: 'none', capacity_main: 1, summary: { total: { expected_confirmed: 1 } } };

  it.each([
    ['places are free', { purpose: 'none' }, null, false, ['Coming', 'Ill']],
    ['only substitutes have one', { ...full, capacity_alt: 2 }, null, false, ['Coming (as a substitute)', 'Ill']],
    ['all are taken', { ...full, capacity_alt: 0 }, null, false, ['(Coming)', 'Ill']],
    ['all are taken, one by the member', { ...full, capacity_alt: 0 }, coming, false, ['Coming', 'Ill']],
    ['all are taken and a trainer chooses', { ...full, capacity_alt: 0 }, null, true, ['Coming', 'Ill']],
  ])('offers answers while %s', (_, event, existingAttendanceType, canManage, expected) => {
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting({ 'modules.events/labels.alternate.val': 'As a substitute' }),
        AttendanceTypesAsDropdownItemsPipe,
      ],
    });
    const items = TestBed.inject(AttendanceTypesAsDropdownItemsPipe).transform([coming, ill], {
      event: new Event(event),
      existingAttendanceType,
      action: () => undefined,
      canActiveMemberManageEventAttendance: canManage,
    });
    expect(items.map(({ title, isHelpText }) => (isHelpText ? `(${title})` : title))).toEqual(expected);
  });
});
