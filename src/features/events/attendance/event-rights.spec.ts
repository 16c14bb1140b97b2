import { TestBed } from '@angular/core/testing';
import { addDays } from 'date-fns/addDays';
import { AuthService } from '@session/auth.service';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { Event } from '../records/event';
import { EventAttendanceLimitService } from './event-attendance-limit.service';
import { EventRightsService } from './event-rights.service';

const daysAgo = (days: number, more: object = {}): Event =>
  new Event({
    purpose: 'none',
    event_type: { has_attendance: true },
    range: { to: addDays(new Date(), -days) },
    attendance_saved_at: new Date(),
    ...more,
  });

describe('EventRightsService', () => {
  it.each([
    ['within the limit', 14, daysAgo(13), true],
    ['after the limit', 14, daysAgo(14), false],
    ['after the limit, but never saved', 14, daysAgo(20, { attendance_saved_at: null }), true],
    ['in a club without a limit', null, daysAgo(300), true],
    ['before a limit of no days', 0, daysAgo(-1), true],
    ['of a cancelled training', null, daysAgo(1, { is_archived: true }), false],
    ['of a meeting', null, daysAgo(1, { event_type: {} }), false],
  ])('lets the trainer keep the sheet %s', (_, attendance_limit_days, event, may) => {
    const session = { club: { configuration: { attendance_limit_days } } };
    TestBed.configureTestingModule({
      providers: [
        EventRightsService,
        EventAttendanceLimitService,
        { provide: AuthService, useValue: new FakeAuthService(session) },
        { provide: ObjectsPermissionsService, useValue: { canActiveMember: () => true } },
      ],
    });
    expect(TestBed.inject(EventRightsService).canActiveMemberUpdateAttendance(event)).toBe(may);
  });
});
