import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { DataGridFilter } from '@core/query/data-grid-filter';
import type { FilterItemJson } from '@core/query/data-grid-filter-item';
import { FilterOperator } from '@core/query/filter-operator';
import type { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { ManagementPositionsApiService } from '@features/members/api/management-positions-api.service';
import { PaymentGroupsApiService } from '@features/payments/api/payment-groups-api.service';
import { AuthService } from '@session/auth.service';
import { HadLoggedAppFilterComponent } from './had-logged-app-filter.component';
import { HealthCheckupFilterComponent, HealthCheckupFilterState } from './health-checkup-filter.component';
import { NationalityFilterComponent } from './nationality-filter.component';
import { PaymentGroupFilterComponent } from './payment-group-filter.component';
import { PositionFilterComponent } from './position-filter.component';
import { TeamFilterComponent } from './team-filter.component';
import { TeamMembersFilterComponent } from './team-members-filter.component';

const { EQUAL, GREATER_THAN_EQUAL, LESS_THAN_EQUAL } = FilterOperator;
const eq = (field: string, v: unknown): FilterItemJson => ({ f: [field], o: EQUAL, v });
const watched = eq('watch_health_checkup', true);

type Kind = Type<BaseAdvancedDataGridFilterComponent & { updateFilterValue(): void }>;
type Case = [name: string, kind: Kind, entered: object, sent: FilterItemJson[]];

function openFilter(kind: Kind, stored: readonly FilterItemJson[] = []) {
  const filter = TestBed.createComponent(kind).componentInstance;
  filter.filter = DataGridFilter.createFromJSON(stored);
  return filter;
}

/** What a filter holds and sends; its services, streams and lists of options aside. */
const stateOf = (filter: object, entered: object) =>
  Object.fromEntries(Object.keys(entered).map((key) => [key, (filter as Record<string, unknown>)[key]]));

describe('compound member filters', () => {
  const cases: Case[] = [
    [
      'teams with a flag',
      TeamFilterComponent,
      { selectedTeamIds: [3, 5], onlyDefault: true, onlyWebVisible: false },
      [eq('teams', { ids: [3, 5], only_default: true })],
    ],
    [
      'a check-up that ends in a range',
      HealthCheckupFilterComponent,
      { useDateRange: true, from: new Date(2027, 0, 5), to: new Date(2027, 1, 1) },
      [
        watched,
        { f: ['health_checkup_to'], o: GREATER_THAN_EQUAL, v: '2027-01-05' },
        { f: ['health_checkup_to'], o: LESS_THAN_EQUAL, v: '2027-02-01' },
      ],
    ],
    [
      'an invalid check-up',
      HealthCheckupFilterComponent,
      { stateFilter: HealthCheckupFilterState.invalid },
      [watched, eq('health_checkup_valid', false)],
    ],
    [
      'a missing check-up',
      HealthCheckupFilterComponent,
      { stateFilter: HealthCheckupFilterState.missing },
      [watched, eq('health_checkup_missing', true)],
    ],
    [
      'unwatched check-ups',
      HealthCheckupFilterComponent,
      { watchHealthCheckup: false },
      [eq('watch_health_checkup', false)],
    ],
    [
      'a roster',
      TeamMembersFilterComponent,
      { selectedSeasonId: 4, selectedFilterType: 1 },
      [eq('team_members', { season_id: 4, type: 1 })],
    ],
    [
      'use of the app',
      HadLoggedAppFilterComponent,
      { selectedOption: 'hadNotDirectly' },
      [eq('had_logged_app_directly', false)],
    ],
    [
      'a position, which has no operator',
      PositionFilterComponent,
      { positions: [2], seasons: [], typeOption: 1 },
      [{ f: ['position'], v: { position_id: [2], type: 1 } }],
    ],
    [
      'payments outside of some groups',
      PaymentGroupFilterComponent,
      { paymentGroupIds: [7], positiveOperator: false, state: 1 },
      [eq('payment_groups', { ids: [7], exclude: true, state: 1 })],
    ],
    [
      'overdue payments, of which the groups may be chosen later',
      PaymentGroupFilterComponent,
      { paymentGroupIds: [], positiveOperator: true, afterMaturityState: true },
      [eq('payment_groups', { after_maturity: true })],
    ],
    ['a citizenship', NationalityFilterComponent, { country: 'cz' }, [eq('nationality', 'cz')]],
  ];

  beforeEach(() => {
    const nothing = { getAll: () => of([]) };
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting({}),
        { provide: ManagementPositionsApiService, useValue: nothing },
        { provide: PaymentGroupsApiService, useValue: nothing },
        { provide: AuthService, useValue: { isClubWebEnabled: () => of(true) } },
      ],
    });
    for (const [, kind] of cases) TestBed.overrideComponent(kind, { set: { template: '', imports: [] } });
  });

  for (const [name, kind, entered, sent] of cases) {
    it(`sends and restores ${name}`, () => {
      const filter = openFilter(kind);
      Object.assign(filter, entered);
      filter.updateFilterValue();
      expect(filter.filter.getInJSON()).toEqual(sent);
      expect(stateOf(openFilter(kind, sent), entered)).toEqual(entered);
    });
  }

  it('sends at first only what somebody would expect', () => {
    const first = (kind: Kind) => openFilter(kind).filter.getInJSON();
    expect(first(HealthCheckupFilterComponent)).toEqual([watched]);
    expect(first(HadLoggedAppFilterComponent)).toEqual([eq('had_logged_app', true)]);
    for (const kind of [TeamFilterComponent, TeamMembersFilterComponent, PositionFilterComponent]) {
      expect(first(kind)).toEqual([]);
    }
  });
});
