import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, firstValueFrom, of, throwError } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withSort } from '@core/query/data-grid-modifiers';
import { DataView } from '@data-grid/views/records/data-view';
import { AuthService } from '@session/auth.service';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { MemoryKeyValueStorage } from '@session/testing/memory-key-value-storage';
import { DataViewsApiService } from '../api/data-views-api.service';
import { ClubRegularStorageService } from './club-regular-storage.service';
import { DataViewStorageService } from './data-view-storage.service';
import { RegularDataViewsStorageService } from './regular-data-views-storage.service';
import { RegularStorageService } from './regular-storage.service';

describe('DataViewStorageService', () => {
  const view = new DataView({ id: 5, name: 'Juniors', sorts: ['age'], filters: [], properties: ['age'] });
  const getSingle = vi.fn();
  const club$ = new BehaviorSubject({ id: { clubUUID: 'riverside', userId: 7 } });
  let storage: DataViewStorageService;

  beforeEach(() => {
    getSingle.mockReset();
    club$.next({ id: { clubUUID: 'riverside', userId: 7 } });
    TestBed.configureTestingModule({
      providers: [
        DataViewStorageService,
        RegularDataViewsStorageService,
        { provide: RegularStorageService, useExisting: ClubRegularStorageService },
        { provide: KeyValueStorageService, useValue: new MemoryKeyValueStorage() },
        { provide: ClubManagerService, useValue: { selectedUserInClub$: club$ } },
        { provide: AuthService, useValue: new FakeAuthService({ user: { id: 7 }, active_member: { id: 71 } }) },
        { provide: DataViewsApiService, useValue: { getSingle, clearCache: vi.fn() } },
      ],
    });
    storage = TestBed.inject(DataViewStorageService);
  });

  const stored = () => firstValueFrom(storage.getStoredView('members'));
  const store = (...updates: Parameters<DataViewStorageService['storeView']>[1][]) =>
    Promise.all(updates.map((update) => firstValueFrom(storage.storeView('members', update))));
  const open = () =>
    firstValueFrom(
      storage.loadView$({ dataViewType: 'members', defaultOptions: createDataGridOptions(withSort('name', 'ascend')) }),
    );

  it('keeps what each of several quick changes says', async () => {
    await store({ fulltextSearch: 'Novak', remoteViewId: 5 }, { fragment: 'adults' }, { remoteViewId: null });
    expect(await stored()).toMatchObject({ fulltextSearch: 'Novak', fragment: 'adults', remoteViewId: null });
  });

  it('keeps clubs apart whose users have the same numbers', async () => {
    await store({ fulltextSearch: 'Novak' });
    club$.next({ id: { clubUUID: 'hilltop', userId: 7 } });
    expect(await stored()).toBeNull();
  });

  it('opens a grid as it was left', async () => {
    expect(await open()).toBeNull();
    await store({ paginatorData: { page: 2, items_per_page: 50, paginated: 1 }, fulltextSearch: 'Novak' });
    const options = await open();
    expect(options).toMatchObject({ fulltextSearchKeyword: 'Novak', paginator: { page: 3, perPage: 50 } });
    expect(options?.sorter.getItemSortDirection('name')).toBe('ascend');
  });

  it.each([
    [404, null],
    [410, null],
    [403, null],
    [0, { remoteViewId: 5 }],
    [500, { remoteViewId: 5 }],
  ])('after the answer %i to a saved view remembers %j', async (status, remembered) => {
    await store({ remoteViewId: 5 });
    getSingle.mockReturnValue(throwError(() => new HttpErrorResponse({ status })));
    expect(await open()).toBeNull();
    expect(await stored()).toEqual(remembered && expect.objectContaining(remembered));

    getSingle.mockReturnValue(of(view));
    expect((await open())?.sorter.getItemSortDirection('age') ?? null).toBe(remembered && 'ascend');
  });
});
