import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { AttendanceType } from '../records/attendance-type';
import { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';
import { EventAttendancesApiService } from './event-attendances-api.service';
import { EventCancellationTypesApiService } from './event-cancellation-types-api.service';
import { EventRequestExtra } from './event-request-extra';
import { EventsApiModule } from './events-api.module';
import { EventsApiService } from './events-api.service';
import { ManagementEventsApiService } from './management-events-api.service';

let http: HttpTestingController;
let events: EventsApiService;
let canSeePlaces: boolean;

beforeEach(() => {
  canSeePlaces = true;
  TestBed.configureTestingModule({
    imports: [EventsApiModule],
    providers: [
      provideApiTesting(),
      { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => of(canSeePlaces) } },
    ],
  });
  http = TestBed.inject(HttpTestingController);
  events = TestBed.inject(EventsApiService);
});

afterEach(() => http.verify());

const expectGet = (path: string) => http.expectOne(({ url, method }) => method === 'GET' && url === `/api/v2/${path}`);
const answer = (path: string, ...data: object[]): void => expectGet(path).flush({ data, meta: {} });
const withNames = (...names: string[]) => createDataGridOptions(withRelations(names));

describe('EventsApiService', () => {
  it('joins types, places and teams on the phone', async () => {
    const loaded = firstValueFrom(
      events.getAll(withNames('event_type', 'related_place', 'summary', 'related_team_ids')),
    );
    const request = expectGet('events');
    expect(request.request.params.get('with')).toBe('summary,related_team_ids,payment_group_ids');
    request.flush({ data: [{ id: 1, event_type_id: 2, place_id: 3, season_id: 4, related_team_ids: [7, 9, 5] }] });
    answer('event-types', { id: 2, name: 'Training' });
    answer('places', { id: 3, name: 'Hall' });
    answer('teams', { id: 5, name: 'U12' }, { id: 7, name: 'U15' });
    const [event] = await loaded;
    expect([event.event_type?.name, event.related_place?.name]).toEqual(['Training', 'Hall']);
    expect([event.related_teams?.map(({ name }) => name), event.related_team_ids]).toEqual([
      ['U15', 'U12'],
      [7, 5],
    ]);
  });

  it('asks for no places without the right to them, and for nothing when there are no events', async () => {
    canSeePlaces = false;
    const one = firstValueFrom(events.getSingle(1, withNames('related_place')));
    expectGet('events/1').flush({ id: 1, place_id: 3 });
    answer('event-types');
    expect((await one).related_place).toBeUndefined();
    const none = firstValueFrom(events.getAll());
    answer('events');
    expect(await none).toEqual([]);
  });

  it('shows events without the names of places and teams that fail', async () => {
    const loaded = firstValueFrom(events.getAll(withNames('related_place', 'related_team_ids')));
    answer('events', { id: 1, event_type_id: 2, place_id: 3, season_id: 4, related_team_ids: [7] });
    answer('event-types', { id: 2, name: 'Training' });
    for (const path of ['places', 'teams']) expectGet(path).flush(null, { status: 500, statusText: 'Error' });
    const [event] = await loaded;
    expect([event.event_type?.name, event.related_place, event.related_teams]).toEqual([
      'Training',
      undefined,
      undefined,
    ]);
    expect(event.related_team_ids).toEqual([7]);
  });

  it('fails when the types of events fail, and asks again the next time', async () => {
    const failed = firstValueFrom(events.getSingle(1));
    expectGet('events/1').flush({ id: 1 });
    expectGet('event-types').flush(null, { status: 500, statusText: 'Error' });
    await expect(failed).rejects.toThrow();
    const again = firstValueFrom(events.getSingle(1));
    answer('event-types');
    expect((await again).id).toBe(1);
  });

  it('forgets what it has read when the member answers', async () => {
    const event = new Event({ id: 1 });
    const read = (): Promise<EventAttendance[]> => firstValueFrom(events.getAttendances(event));
    const first = read();
    answer('events/1/attendances', { id: 5 });
    await first;
    await read();
    const answers = TestBed.inject(EventAttendancesApiService);
    const stated = firstValueFrom(answers.createWithAttendanceType(event, new AttendanceType({ id: 3 }), ''));
    const request = http.expectOne('/api/v2/event-attendances');
    expect(request.request.body).toEqual({ event_id: 1, attendance_type_id: 3, attendance_note: null });
    expect(request.request.headers.has('X-Skip-StatusCodeInterceptor')).toBe(true);
    request.flush({ id: 5 });
    await stated;
    void read();
    answer('events/1/attendances');
  });

  it('names the lock only when the sheet is to be locked', () => {
    const row = new EventAttendance({ id: 8, member_id: 71, attendance_type_id: 2 });
    events.updateAttendances(new Event({ id: 1 }), [row]).subscribe();
    const request = http.expectOne({ method: 'PATCH', url: '/api/v2/events/1/attendances' });
    expect(request.request.body).toEqual({ event_attendances: [{ member_id: 71, attendance_type_id: 2 }] });
  });
});

describe('ManagementEventsApiService', () => {
  it('reaches the later events of a repetition, and answers with all of them', async () => {
    const management = TestBed.inject(ManagementEventsApiService);
    const extras = [EventRequestExtra.withFutureEvents];
    const deleted = firstValueFrom(management.delete(new Event({ id: 42 }), { extras }));
    const request = http.expectOne(({ method }) => method === 'DELETE');
    expect(request.request.urlWithParams).toBe(
      '/api/v2/management/events/42?with_future_events&with=payment_group_ids',
    );
    request.flush({ data: [{ id: 42 }, { id: 43 }] });
    expect((await deleted).map(({ id }) => id)).toEqual([42, 43]);
  });

  it('asks for the accepted ones of a nomination', async () => {
    const management = TestBed.inject(ManagementEventsApiService);
    const ids = firstValueFrom(management.getApprovedAttendantsMemberIds(new Event({ id: 1, purpose: 'nomination' })));
    answer('management/events/1/attendances', { member_id: 7 }, { member_id: 5 }, { member_id: 7 });
    expect(await ids).toEqual([7, 5]);
  });
});

describe('EventCancellationTypesApiService', () => {
  it('sends the order as positions', () => {
    TestBed.inject(EventCancellationTypesApiService)
      .changePositions([{ id: 3, order: 1 }])
      .subscribe();
    const { request } = http.expectOne('/api/v2/event-cancellation-types');
    expect(request.body).toEqual({ event_cancellation_types: [{ id: 3, position: 1 }] });
  });
});
