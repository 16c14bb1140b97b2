import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, firstValueFrom, of } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { DataViewsModalFormsService } from '@data-grid/export/data-views-modal-forms.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { EventsApiModule } from '../api/events-api.module';
import { EventsActionsService } from '../events-actions.service';
import { ArchiveEventPayload } from '../records/archive-event-payload';
import { Event } from '../records/event';
import { SetEventPurposePayload } from '../records/set-event-purpose-payload';
import { ManagementEventActionsService } from './management-event-actions.service';

describe('ManagementEventActionsService', () => {
  let actions: ManagementEventActionsService;
  let http: HttpTestingController;
  let answer$: Observable<void>;
  let updated: unknown[];

  beforeEach(() => {
    answer$ = of(undefined);
    updated = [];
    TestBed.configureTestingModule({
      imports: [EventsApiModule],
      providers: [
        provideApiTesting(),
        provideI18nTesting(),
        ManagementEventActionsService,
        { provide: ConfirmService, useValue: { confirm: () => answer$ } },
        { provide: DataViewsModalFormsService, useValue: {} },
        { provide: ToastService, useValue: {} },
        { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => of(false) } },
        { provide: ObjectsPermissionsService, useValue: { canActiveMember: () => true } },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    actions = TestBed.inject(ManagementEventActionsService);
    TestBed.inject(EventsActionsService).eventsUpdated.subscribe((events) => updated.push(...events));
  });

  afterEach(() => http.verify());

  it.each<[string, object, object]>([
    [
      'a group in place of its team',
      { team_ids: [5, 7], training_group_ids: [1] },
      { team_ids: [7], training_group_ids: [1] },
    ],
    [
      'no group of a team that is gone',
      { team_ids: [7], training_group_ids: [1] },
      { team_ids: [7], training_group_ids: [] },
    ],
    ['groups where no teams are named', { training_group_ids: [1] }, { training_group_ids: [1] }],
    [
      'nobody but the club',
      { is_for_club: true, team_ids: [5], training_group_ids: [1] },
      { team_ids: [], training_group_ids: [] },
    ],
  ])('invites %s', async (_name, event, expected) => {
    const invited = firstValueFrom(actions.removeEventTrainingGroupsTeams(new Event(event)));
    for (const request of http.match(({ url }) => url.endsWith('management/training-groups'))) {
      request.flush({ data: [{ id: 1, team_id: 5 }] });
    }
    expect(await invited).toMatchObject(expected);
  });

  it('cancels a repetition and tells open screens why', async () => {
    const payload = new ArchiveEventPayload({
      event: { id: 7, name: 'Training' },
      withFutureEvents: true,
      eventCancellationTypeId: null,
    });
    const cancelled = firstValueFrom(actions.archiveEvent(payload));
    const request = http.expectOne(({ method }) => method === 'PATCH');
    expect([request.request.url, request.request.body]).toEqual([
      '/api/v2/management/events/7?with_future_events',
      { is_archived: true, event_cancellation_type_id: null },
    ]);
    request.flush({ data: [{ id: 7, cancellation_note: 'Snow' }, { id: 8 }] });
    await cancelled;
    expect(updated).toMatchObject([
      { id: 7, is_archived: true, cancellation_note: 'Snow' },
      { id: 8, is_archived: true },
    ]);
  });

  it('does nothing when the answer is no', () => {
    answer$ = EMPTY;
    const ended = vi.fn();
    actions.unArchiveEvent({ id: 7, name: 'Training' }).subscribe({ complete: ended });
    actions.deleteEvent({ id: 7, name: 'Training' });
    expect([ended.mock.calls.length, updated]).toEqual([1, []]);
  });

  it('converts nothing without events', async () => {
    const payload = new SetEventPurposePayload({ purpose: 'application' });
    expect(await firstValueFrom(actions.setEventsPurpose([], payload))).toEqual([]);
    const converted = firstValueFrom(actions.setEventsPurpose([7], payload));
    http.expectOne('/api/v2/management/bulk/events').flush({ ids: [7] });
    expect([await converted, updated]).toEqual([[{ id: 7, is_active: false }], [{ id: 7, is_active: false }]]);
  });
});
