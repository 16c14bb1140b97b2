import { ErrorHandler, type Type, type WritableSignal, isSignal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Observable, firstValueFrom, of, throwError, toArray } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { DataGridFilter, type FilterTuple } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import type { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { TeamGroupNamesApiService } from '@data-grid/filters/team-group/team-group-names-api.service';
import { EventCancellationTypesApiService } from '@features/events/api/event-cancellation-types-api.service';
import { ManagementEventTypesApiService } from '@features/events/api/management-event-types-api.service';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { ManagementSeasonsApiService } from '@features/teams/api/management-seasons-api.service';
import { ManagementTeamGroupsApiService } from '@features/teams/api/management-team-groups-api.service';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { EventCancelledFilterComponent } from './event-cancelled-filter.component';
import { EventPurposeFilterComponent } from './event-purpose-filter.component';
import { EventTypeFilterComponent } from './event-type-filter.component';
import { HasAttendanceFilterComponent } from './has-attendance-filter.component';
import { HasBonusFilterComponent } from './has-bonus-filter.component';
import { HasFeeFilterComponent } from './has-fee-filter.component';
import { IsForClubFilterComponent } from './is-for-club-filter.component';
import { IsVisibleOnWebFilterComponent } from './is-visible-on-web-filter.component';
import { ManagementEventsAdvancedFiltersService } from './management-events-advanced-filters.service';
import { PlaceFilterComponent } from './place-filter.component';
import { RangeFromFilterComponent } from './range-from-filter.component';
import { RangeToFilterComponent } from './range-to-filter.component';
import { SeasonFilterComponent } from './season-filter.component';
import { TeamFilterComponent } from './team-filter.component';
import { TeamGroupsFilterComponent } from './team-groups-filter.component';

const { EQUAL, NOT_EQUAL, GREATER_THAN_EQUAL, LESS_THAN_EQUAL, IN } = FilterOperator;
const { allActiveSeasons, noSeason } = AdditionalSeasonChoice;

type Filter = Type<BaseAdvancedDataGridFilterComponent & { updateFilterValue(): void }>;
interface Case {
  kind: Filter;
  stored?: FilterTuple[];
  /** What the user then chooses. */
  choice?: Record<string, unknown>;
  sent: unknown[];
}

const march = (day: number): Date => new Date(2027, 2, day, 15);
const CANCELLED = { f: ['is_archived'], o: EQUAL, v: true };

const CASES: Record<string, Case> = {
  'the whole club': { kind: IsForClubFilterComponent, sent: [{ f: ['is_for_club'], o: EQUAL, v: true }] },
  'without attendance': {
    kind: HasAttendanceFilterComponent,
    choice: { value: false },
    sent: [{ f: ['has_attendance'], o: EQUAL, v: false }],
  },
  'not on the website, as stored': {
    kind: IsVisibleOnWebFilterComponent,
    stored: [[['visible_on_web'], EQUAL, false]],
    sent: [{ f: ['visible_on_web'], o: EQUAL, v: false }],
  },
  'no bonus at first': { kind: HasBonusFilterComponent, sent: [{ f: ['bonus_type'], o: EQUAL, v: 0 }] },
  'a stored bonus': {
    kind: HasBonusFilterComponent,
    stored: [[['bonus_type'], NOT_EQUAL, 0]],
    sent: [{ f: ['bonus_type'], o: NOT_EQUAL, v: 0 }],
  },
  'a fee': {
    kind: HasFeeFilterComponent,
    choice: { value: true },
    sent: [{ f: ['fee_type'], o: NOT_EQUAL, v: 0 }],
  },
  'a first day': {
    kind: RangeFromFilterComponent,
    choice: { from: march(1) },
    sent: [{ f: ['range_from'], o: GREATER_THAN_EQUAL, v: '2027-03-01 00:00:00' }],
  },
  'a last day': {
    kind: RangeToFilterComponent,
    choice: { to: march(31) },
    sent: [{ f: ['range_to'], o: LESS_THAN_EQUAL, v: '2027-03-31 23:59:59' }],
  },
  'no type yet': { kind: EventTypeFilterComponent, sent: [] },
  'some types': {
    kind: EventTypeFilterComponent,
    choice: { selectedValue: [1, 2] },
    sent: [{ f: ['event_type_id'], o: IN, v: [1, 2] }],
  },
  'no kind any more': {
    kind: EventPurposeFilterComponent,
    stored: [[['purpose'], IN, ['nomination']]],
    choice: { selectedValue: [] },
    sent: [],
  },
  'cancelled, for whatever reason': { kind: EventCancelledFilterComponent, sent: [CANCELLED] },
  'cancelled for a stored reason': {
    kind: EventCancelledFilterComponent,
    stored: [
      [['event_cancellation_type_id'], IN, [3]],
      [['is_archived'], EQUAL, true],
    ],
    sent: [CANCELLED, { f: ['event_cancellation_type_id'], o: IN, v: [3] }],
  },
  'not cancelled after all': {
    kind: EventCancelledFilterComponent,
    stored: [
      [['event_cancellation_type_id'], IN, [3]],
      [['is_archived'], EQUAL, true],
    ],
    choice: { isCancelled: false },
    sent: [{ f: ['is_archived'], o: EQUAL, v: false }],
  },
  'no season yet': { kind: SeasonFilterComponent, sent: [{ f: ['season_id'], o: EQUAL, v: 'all_active' }] },
  'all active seasons': {
    kind: SeasonFilterComponent,
    choice: { seasons: allActiveSeasons },
    sent: [{ f: ['season_id'], o: EQUAL, v: 'all_active' }],
  },
  'without a season': {
    kind: SeasonFilterComponent,
    choice: { seasons: noSeason },
    sent: [{ f: ['season_id'], o: EQUAL, v: null }],
  },
  'without a season, in a club with one group of them': {
    kind: SeasonFilterComponent,
    choice: { seasons: [noSeason] },
    sent: [{ f: ['season_id'], o: EQUAL, v: null }],
  },
  'a stored "without a season", confirmed': {
    kind: SeasonFilterComponent,
    stored: [[['season_id'], EQUAL, null]],
    choice: {},
    sent: [{ f: ['season_id'], o: EQUAL, v: null }],
  },
  'some seasons': {
    kind: SeasonFilterComponent,
    choice: { seasons: [1, 2] },
    sent: [{ f: ['season_id'], o: IN, v: [1, 2] }],
  },
  'no season any more': {
    kind: SeasonFilterComponent,
    stored: [[['season_id'], IN, [1]]],
    choice: { seasons: [] },
    sent: [],
  },
  'some teams': {
    kind: TeamFilterComponent,
    choice: { teamIds: [5, 3] },
    sent: [{ f: ['team_id'], o: IN, v: [5, 3] }],
  },
  'any organizational unit': {
    kind: TeamGroupsFilterComponent,
    sent: [{ f: ['team_group_id'], o: NOT_EQUAL, v: null }],
  },
};

const lists = { getAll: () => of([]) };
const places = { getAll: vi.fn(() => of([{ is_leaf: false }])) };

function open<F extends BaseAdvancedDataGridFilterComponent>(kind: Type<F>, stored: FilterTuple[] = []): F {
  TestBed.configureTestingModule({
    providers: [
      provideI18nTesting({ 'modules.places/labels.hierarchy_self_place.val': 'The whole place' }),
      { provide: ManagementPlacesApiService, useValue: places },
      ...[TeamGroupNamesApiService, EventCancellationTypesApiService, ManagementEventTypesApiService].map(
        (provide) => ({ provide, useValue: lists }),
      ),
    ],
  });
  TestBed.overrideComponent(kind, { set: { template: '', imports: [] } });
  const component = TestBed.createComponent(kind).componentInstance;
  component.filter = DataGridFilter.create(...stored);
  return component;
}

describe('Filters of events', () => {
  for (const [name, { kind, stored, choice, sent }] of Object.entries(CASES)) {
    it(`send: ${name}`, () => {
      const component = open(kind, stored);
      for (const [field, value] of Object.entries(choice ?? {})) {
        const control: unknown = Reflect.get(component, field);
        if (isSignal(control)) (control as WritableSignal<unknown>).set(value);
        else Reflect.set(component, field, value);
      }
      if (choice) component.updateFilterValue();
      expect(component.filter.getInJSON()).toEqual(sent);
    });
  }

  it('include the parts of places only while a place has some', () => {
    const filter = open(PlaceFilterComponent, [[['ancestor_place_id'], IN, [10]]]);
    const choose = (ids: unknown[]) => (filter['choosePlaces'](ids), filter.filter.getInJSON());
    expect(filter.filter.getInJSON()).toEqual([{ f: ['ancestor_place_id'], o: IN, v: [10] }]);
    expect(choose([10, null, 4])).toEqual([{ f: ['ancestor_place_id'], o: IN, v: [10, 4] }]);
    places.getAll.mockReturnValueOnce(of([{ is_leaf: true }]));
    expect(choose([4])).toEqual([{ f: ['place_id'], o: IN, v: [4] }]);
    expect(choose([])).toEqual([]);
  });
});

describe('ManagementEventsAdvancedFiltersService', () => {
  const reported = vi.fn();
  const offer = async ({
    isAllowed = true,
    seasons = of({ meta: { item_count: 2 } }) as Observable<unknown>,
    includeRangeFilters = true,
  } = {}) => {
    const count = vi.fn(() => seasons);
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting({}),
        ManagementEventsAdvancedFiltersService,
        { provide: ErrorHandler, useValue: { handleError: reported } },
        { provide: AuthService, useValue: { isClubWebEnabled: () => of(true, true) } },
        { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => of(isAllowed, isAllowed) } },
        { provide: ManagementSeasonsApiService, useValue: { getAllWithMeta: count } },
        {
          provide: ManagementTeamGroupsApiService,
          useValue: { getAllWithMeta: () => of({ meta: { item_count: 1 } }) },
        },
      ],
    });
    const offers$ = TestBed.inject(ManagementEventsAdvancedFiltersService).getAvailableAdvancedFilters({
      includeRangeFilters,
    });
    const offers = await firstValueFrom(offers$.pipe(toArray()));
    const kinds = offers.at(-1)?.map(({ component }) => component.component as Type<unknown>);
    return { kinds, count, lengths: offers.map(({ length }) => length) };
  };

  it('waits for no count, and offers anew only what has changed', async () => {
    const { count, lengths } = await offer();
    expect(lengths).toEqual([15, 16]);
    expect(count).toHaveBeenCalledTimes(1);
  });

  it('counts nothing that the member may not see', async () => {
    const { kinds, count } = await offer({ isAllowed: false, includeRangeFilters: false });
    expect(kinds).toHaveLength(12);
    expect(count).not.toHaveBeenCalled();
  });

  it('loses one filter with a lost count', async () => {
    const { kinds } = await offer({ seasons: throwError(() => new Error('No connection')) });
    expect(kinds).toHaveLength(15);
    expect(kinds).not.toContain(SeasonFilterComponent);
    expect(reported).toHaveBeenCalled();
  });
});
