/*
 * Checks what each kind of filter writes into the grid's filter, with a small concrete class for
 * each abstract base. A table lists the entries a filter is opened with, the change made and the
 * entries expected after it, and one test runs through the whole table. Further tests cover the
 * tag options, the team group request and the change event.
 */
import { Component, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { DataGridFilter, type FilterTuple } from '@core/query/data-grid-filter';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { AbstractBaseAdvancedBooleanFilterComponent } from './boolean/abstract-base-advanced-boolean-filter.component';
import { AbstractBaseAdvancedDateRangeFilterComponent } from './date-range/abstract-base-advanced-date-range-filter.component';
import { AbstractBaseAdvancedNullableDateRangeFilterComponent } from './nullable-date-range/abstract-base-advanced-nullable-date-range-filter.component';
import { AbstractBaseAdvancedNullableFilterComponent } from './nullable/abstract-base-advanced-nullable-filter.component';
import { AbstractBaseAdvancedNumberRangeFilterComponent } from './number-range/abstract-base-advanced-number-range-filter.component';
import { AbstractBaseAdvancedSelectFilterComponent } from './select/abstract-base-advanced-select-filter.component';
import { AbstractBaseAdvancedTagFilterComponent } from './tag/abstract-base-advanced-tag-filter.component';
import { AbstractBaseAdvancedTeamGroupFilterComponent } from './team-group/abstract-base-advanced-team-group-filter.component';
import { TeamGroupNamesApiService } from './team-group/team-group-names-api.service';

const { EQUAL, NOT_EQUAL, GREATER_THAN_EQUAL, LESS_THAN_EQUAL, IN, NOT_IN } = FilterOperator;
/**
 * The nullable filter is expected to write this marker where it was opened with a plain `null`.
 */
const NULL = FilterNullValue.null;
const C = ['field'];

@Component({ selector: 'qor-boolean-filter', template: '' })
class BooleanFilter extends AbstractBaseAdvancedBooleanFilterComponent {
  readonly columnsName = C;
}
@Component({ selector: 'qor-nullable-filter', template: '' })
class NullableFilter extends AbstractBaseAdvancedNullableFilterComponent {
  readonly columnsName = C;
}
@Component({ selector: 'qor-date-filter', template: '' })
class DateFilter extends AbstractBaseAdvancedDateRangeFilterComponent {
  readonly columnsName = C;
}
/**
 * Differs from `DateFilter` only in `isDatetime`, so the cases for both show what that flag
 * changes.
 */
@Component({ selector: 'qor-time-filter', template: '' })
class TimeFilter extends DateFilter {
  override isDatetime = true;
}
@Component({ selector: 'qor-nullable-date-filter', template: '' })
class NullableDateFilter extends AbstractBaseAdvancedNullableDateRangeFilterComponent {
  readonly columnsName = C;
  readonly isNotNullLabel = '';
  readonly isNullLabel = '';
}
@Component({ selector: 'qor-number-filter', template: '' })
class NumberFilter extends AbstractBaseAdvancedNumberRangeFilterComponent {
  readonly columnsName = C;
}
@Component({ selector: 'qor-select-filter', template: '' })
class SelectFilter extends AbstractBaseAdvancedSelectFilterComponent {
  readonly columnsName = C;
  /**
   * An empty list is enough here: the case that changes to `b` expects the value to be written
   * though no option offers it.
   */
  readonly options$ = of([]);
}
@Component({ selector: 'qor-multiple-select-filter', template: '' })
class MultipleSelectFilter extends SelectFilter {
  override isMultiple = true;
}
@Component({ selector: 'qor-tag-filter', template: '' })
class TagFilter extends AbstractBaseAdvancedTagFilterComponent {
  readonly columnsName = C;
  protected getOptions$ = () => of([1, 2, 3].map((value) => ({ value, label: `${value}` })));
}
@Component({ selector: 'qor-team-group-filter', template: '' })
class TeamGroupFilter extends AbstractBaseAdvancedTeamGroupFilterComponent {
  readonly columnsName = C;
  /**
   * The old field, whose entry is read on opening and replaced by one for `columnsName`.
   */
  override deprecatedSeasonColumnName = ['team_groups'];
}

/**
 * The least a filter needs to run through the table: the input that opens it and the method that
 * writes its state.
 */
type Kind = Type<{ filter: DataGridFilter; updateFilterValue(): void }>;
interface Case {
  kind: Kind;
  opened?: FilterTuple[];
  /** What the user then changes. */
  change?: object;
  /**
   * Compared in order, without the entry for `other` that `open` adds.
   */
  written: unknown[];
}

/**
 * Months count from 0, so 2 is March. At 15:00 the widening to whole days can be seen: it becomes
 * `00:00:00` on a first day and `23:59:59` on a last one.
 */
const march = (day: number): Date => new Date(2024, 2, day, 15);
/**
 * The keys are the test names, and a case without `change` shows what opening alone writes. Some
 * results are less obvious: a lower bound of 0 writes no entry, so 0 to 10 leaves only the upper
 * bound; tags opened as `NOT_IN`, `IN` come out as `IN`, `NOT_IN` behind a not-null entry; and an
 * old `team_groups` entry with the ids 4 and 5 becomes an `IN` entry on the new field.
 */
const CASES: Record<string, Case> = {
  'a switch is on at first': { kind: BooleanFilter, written: [[C, EQUAL, true]] },
  'a switch that was off': { kind: BooleanFilter, opened: [[C, EQUAL, false]], written: [[C, EQUAL, false]] },
  'an empty field that was asked for': {
    kind: NullableFilter,
    opened: [[C, EQUAL, null]],
    written: [[C, EQUAL, NULL]],
  },
  'a field that is filled in after all': {
    kind: NullableFilter,
    opened: [[C, EQUAL, null]],
    change: { value: true },
    written: [[C, NOT_EQUAL, NULL]],
  },
  'a last day': { kind: DateFilter, change: { to: march(31) }, written: [[C, LESS_THAN_EQUAL, '2024-03-31']] },
  'whole days of a field with a time': {
    kind: TimeFilter,
    change: { from: march(1), to: march(31) },
    written: [
      [C, GREATER_THAN_EQUAL, '2024-03-01 00:00:00'],
      [C, LESS_THAN_EQUAL, '2024-03-31 23:59:59'],
    ],
  },
  'dates that were chosen before': {
    kind: TimeFilter,
    opened: [[C, LESS_THAN_EQUAL, '2024-03-31 23:59:59']],
    written: [[C, LESS_THAN_EQUAL, '2024-03-31 23:59:59']],
  },
  'any date': { kind: NullableDateFilter, written: [[C, NOT_EQUAL, NULL]] },
  'no date in place of a range': {
    kind: NullableDateFilter,
    opened: [[C, LESS_THAN_EQUAL, '2024-03-31']],
    change: { isNotNull: false },
    written: [[C, EQUAL, NULL]],
  },
  'numbers up from 0': { kind: NumberFilter, change: { from: 0, to: 10 }, written: [[C, LESS_THAN_EQUAL, 10]] },
  'a choice that nobody has made': { kind: SelectFilter, written: [] },
  'another choice': {
    kind: SelectFilter,
    opened: [[C, EQUAL, 'a']],
    change: { selectedValue: 'b' },
    written: [[C, EQUAL, 'b']],
  },
  'several choices taken back': {
    kind: MultipleSelectFilter,
    opened: [[C, IN, ['a', 'b']]],
    change: { selectedValue: [] },
    written: [],
  },
  'tags that were wanted and unwanted': {
    kind: TagFilter,
    opened: [
      [C, NOT_IN, [3]],
      [C, IN, [1, 2]],
    ],
    written: [
      [C, NOT_EQUAL, NULL],
      [C, IN, [1, 2]],
      [C, NOT_IN, [3]],
    ],
  },
  'any team group': { kind: TeamGroupFilter, written: [[C, NOT_EQUAL, null]] },
  'team groups of an old saved view': {
    kind: TeamGroupFilter,
    opened: [[['team_groups'], EQUAL, { season: 1, ids: [4, 5] }]],
    written: [[C, IN, [4, 5]]],
  },
};

describe('The kinds of filters', () => {
  // Takes the place of the request for names and records its calls, so that a test can read what
  // was asked for.
  const getAllGroups = vi.fn((_request: RequestConfiguration) => of([{ id: 1, name: 'Youth' }]));

  beforeEach(() =>
    TestBed.configureTestingModule({
      providers: [{ provide: TeamGroupNamesApiService, useValue: { getAll: getAllGroups } }],
    }),
  );

  // Setting the input runs the setter, and with it the first reading and writing of the state. The
  // entry for `other` stands first, to show that a filter leaves fields it does not edit alone.
  function open<F extends object>(kind: Type<F>, entries: FilterTuple[] = []): F {
    const fixture = TestBed.createComponent(kind);
    fixture.componentRef.setInput('filter', DataGridFilter.create([['other'], EQUAL, 1], ...entries));
    return fixture.componentInstance;
  }

  it.each(Object.entries(CASES))('write what they show: %s', (_, { kind, opened, change, written }) => {
    const filter = open(kind, opened);
    // Does what the controls do: store the new state, then write it.
    if (change) Object.assign(filter, change).updateFilterValue();
    // The filter edits a copy, so the result is read from the component, not from the filter
    // passed in.
    const [other, ...entries] = filter.filter.toSingleFilterRecord;
    expect(other).toEqual([['other'], EQUAL, 1]);
    expect(entries).toEqual(written);
  });

  it('offer no tag twice', async () => {
    const filter = open(TagFilter, [[C, IN, [1, 2]]]);
    const options = await firstValueFrom(filter.excludedTagsOptions$);
    // Tags 1 and 2 are wanted already, so they cannot be chosen as unwanted; 3 still can.
    expect(options.map(({ isDisabled }) => isDisabled)).toEqual([true, true, false]);
  });

  it('offer all units of the club, not only a page of them', async () => {
    const options = await firstValueFrom(open(TeamGroupFilter).teamGroupOptions$);
    expect(options).toEqual([{ value: 1, label: 'Youth' }]);
    // The mock is made once for the whole block, so `lastCall` picks out the newest request.
    expect(getAllGroups.mock.lastCall?.[0].options?.parameters).toMatchObject({ paginated: 0 });
  });

  it('tell what the user changes, and nothing before', () => {
    const filter = open(BooleanFilter);
    const told = vi.fn();
    filter.filterChange.subscribe(told);
    expect(told).not.toHaveBeenCalled();
    // The switch is still `true`, yet writing it again is told as well.
    filter.updateFilterValue();
    expect(told).toHaveBeenCalledWith(filter.filter);
  });
});
