import { fromBase64Json } from '@core/lib/from-base64-json';
import {
  cloneDataGridOptions,
  createDataGridOptions,
  deriveDataGridOptions,
  modifyDataGridOptions,
} from './create-data-grid-options';
import {
  type DataGridModifier,
  sortByCreatedDesc,
  withDeleted,
  withExceptColumns,
  withFilter,
  withFirstPage,
  withOnlyColumns,
  withOutputFormat,
  withPagination,
  withRelations,
  withSearch,
  withSort,
  withSuggest,
  withVisibleCells,
  withoutPagination,
} from './data-grid-modifiers';
import { DataGridOptions } from './data-grid-options';
import { DataGridPaginator } from './data-grid-paginator';
import { DataGridSorter, SortPrefix } from './data-grid-sorter';
import { FilterNullValue, FilterOperator } from './filter-operator';
import { OutputFormat } from './output-format';

const { EQUAL, IN, CONTAINS } = FilterOperator;
const onPage =
  (page: number): DataGridModifier =>
  ({ paginator }) =>
    (paginator.page = page);

describe('query parameters', () => {
  it.each<[string, DataGridModifier[], string]>([
    ['nothing', [], ''],
    ['the first page', [withPagination(), withSort('name', 'ascend')], 'items_per_page=25&paginated=1&sort=name'],
    ['a later page', [withPagination(10), onPage(3)], 'page=2&items_per_page=10&paginated=1'],
    ['only a count', [withPagination(0)], 'items_per_page=0&paginated=1'],
    ['everything', [withPagination(10), onPage(3), withFirstPage, withoutPagination], 'items_per_page=10&paginated=0'],
    ['sorts, the last one first', [withSort('a', 'ascend'), withSort('b', 'descend')], 'sort=-b,a'],
    ['a sort that was taken back', [sortByCreatedDesc, withSort('created_at', '')], ''],
    [
      'names once each',
      [
        withRelations(['x', 'y', 'x']),
        withOnlyColumns(['b', 'a', 'b']),
        withExceptColumns(['c']),
        withVisibleCells(['d', 'd']),
      ],
      'only=b,a&except=c&with=x,y&properties=d',
    ],
    [
      'the rest',
      [withOutputFormat(OutputFormat.markdown), withSuggest(null), withSearch('ann'), withDeleted],
      'with_deleted=1&search=ann&format=md',
    ],
  ])('ask for %s', (_, modifiers, expected) => {
    const { parameters } = createDataGridOptions(...modifiers);
    const query = Object.entries(parameters).map(([key, value]) => `${key}=${value}`);
    expect(query.join('&')).toBe(expected);
  });

  it('survive a copy', () => {
    const options = createDataGridOptions(
      withPagination(0),
      withSort('a', 'ascend'),
      withSort('b', 'descend'),
      withFilter('name', CONTAINS, 'é'),
      withFilter('parent_id', EQUAL, null),
      withRelations(['x', 'y']),
      withSearch('ann'),
      withDeleted,
      (changed) => (changed.isTree = true),
    );
    expect(options.clone().parameters).toEqual(options.parameters);
    expect(createDataGridOptions(withoutPagination).clone().parameters).toEqual({ paginated: 0 });
  });

  it('refuse filters that cannot be read', () => {
    expect(() => DataGridOptions.parseFromBase64({ filters: '*' })).toThrow();
  });
});

describe('filters', () => {
  const filtersOf = ({ parameters }: DataGridOptions): unknown => fromBase64Json(String(parameters['filters']));

  it('replace those of the same fields and operator', () => {
    const options = createDataGridOptions(
      withFilter('id', IN, [3, 3, 5]),
      withFilter('name', EQUAL, 'a'),
      withFilter('name', CONTAINS, 'b'),
      withFilter('name', EQUAL, FilterNullValue.null),
      withFilter(['a', 'b'], EQUAL, 1),
      withFilter(['b', 'a'], EQUAL, undefined),
    );
    expect(filtersOf(options)).toEqual([
      { f: ['id'], o: 'in', v: [3, 5] },
      { f: ['name'], o: 'contains', v: 'b' },
      { f: ['name'], o: 'eq', v: null },
      { f: ['a', 'b'], o: 'eq', v: 1 },
    ]);
    expect(options.filter.findFilterByColumns(['a', 'b', 'c'])?.value).toBe(1);
    expect(options.filter.findFilterByColumns(['a'])).toBeNull();
  });

  it('tell of their changes', () => {
    const { filter } = new DataGridOptions();
    const changed = vi.fn();
    filter.filterChanged.subscribe(changed);
    filter.resolveFilter(['a'], EQUAL, undefined);
    expect(changed).not.toHaveBeenCalled();
    filter.resolveFilter(['a'], EQUAL, 1);
    filter.removeFilter(['a']);
    expect(changed).toHaveBeenCalledTimes(2);
    expect(filter.hasActiveFilter).toBe(true);
    filter.removeAllFilters();
    expect(filter.hasActiveFilter).toBe(false);
  });

  it('lose or keep their default mark in copies', () => {
    const options = createDataGridOptions(
      withFilter('a', EQUAL, 1, { shouldConsiderFilterAsDefault: true }),
      withFilter('b', EQUAL, 2),
    );
    const marks = ({ filter }: DataGridOptions): boolean[] => filter.filters.map((item) => item.considerAsDefault);
    expect(marks(options.clone())).toEqual([false, false]);
    expect(marks(cloneDataGridOptions(options, { preserveFiltersDefaultFlag: true }))).toEqual([true, false]);
    const others = deriveDataGridOptions({ dataGridOptions: options, filterOptions: { ignoreDefaultFilters: true } });
    expect(filtersOf(others)).toEqual([{ f: ['b'], o: 'eq', v: 2 }]);
  });
});

describe('options', () => {
  it('stay as they are when a changed copy is made', () => {
    const options = createDataGridOptions(withSort('a', 'ascend'));
    const changed = modifyDataGridOptions(options, withSort('b', 'ascend'), withFilter('id', EQUAL, 1));
    expect(options.parameters).toEqual({ sort: 'a' });
    expect(changed.parameters['sort']).toBe('b,a');
  });

  it('are the same when a saved view would be', () => {
    const options = createDataGridOptions(
      withSort('a', 'ascend'),
      withVisibleCells(['a']),
      withFilter('id', EQUAL, null),
    );
    const saved = DataGridOptions.parseFromJSON(JSON.parse(JSON.stringify(options.getInDataViewJSON())));
    expect(DataGridOptions.areOptionsSame(saved, options)).toBe(true);
    expect(DataGridOptions.areOptionsSame(modifyDataGridOptions(saved, withPagination()), options)).toBe(true);
    expect(DataGridOptions.areOptionsSame(modifyDataGridOptions(saved, withSort('b', 'ascend')), options)).toBe(false);
  });
});

describe('DataGridPaginator', () => {
  it.each([
    [50, 25, 2],
    [55, 27, 2],
    [7, 6, 1],
    [1, 1, 1],
    [0, 25, 0],
  ])('goes on after %i items with pages of %i from page %i', (loaded, perPage, nextPage) => {
    expect(DataGridPaginator.calcPaginator(loaded, 25)).toEqual({ perPage, nextPage });
  });
});

describe('DataGridSorter', () => {
  it('reads what it writes', () => {
    const sorts = ['-range_to', '-name', 'id'];
    expect(DataGridSorter.createFromJSON(sorts).sorterData).toEqual(sorts);
    expect(DataGridSorter.createFromJSON(sorts).getItemSortDirection(['name', 'id'])).toBe('descend');
  });

  it('keeps one item a field, at its place', () => {
    const sorter = new DataGridSorter([
      { field: 'a', direction: SortPrefix.ascend },
      { field: 'b', direction: SortPrefix.ascend },
      { field: 'a', direction: SortPrefix.descend },
    ]);
    expect(sorter.toJSON()).toBe('b,-a');
  });
});
