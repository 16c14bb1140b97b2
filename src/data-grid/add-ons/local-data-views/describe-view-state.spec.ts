/*
 * Checks which state describeViewState would store and whether isViewChanged sees something to
 * reset. The queries are all sorted by name and differ from the baseline in at most one respect,
 * so a failing case points at a single cause.
 */
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withFilter, withSort } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { describeViewState, isViewChanged } from './describe-view-state';

const byName = (...modifiers: DataGridModifier[]) => createDataGridOptions(withSort('name', 'ascend'), ...modifiers);
const baseline = byName();
const adults = () => byName(withFilter('age', FilterOperator.GREATER_THAN_EQUAL, 18));
const searched = () => byName((options) => (options.fulltextSearchKeyword = 'Novak'));
const secondPage = () => byName((options) => (options.paginator.page = 2));

describe('The remembered state of a grid', () => {
  // Search and page count as a change but not as a different view, hence true beside a
  // localViewData of null. The stored page is one lower than the paginator's: page 2 is kept as 1.
  it.each([
    ['nothing changed', byName(), byName(), false, { fulltextSearch: null, localViewData: null }],
    ['somebody searched', searched(), byName(), true, { fulltextSearch: 'Novak', localViewData: null }],
    ['another page came', secondPage(), byName(), true, { paginatorData: { page: 1 }, localViewData: null }],
    ['a filter was added', adults(), byName(), true, { localViewData: { sorts: ['name'] } }],
  ])('when %s', (_, current, previous, isChanged, remembered) => {
    expect(isViewChanged({ baseline, current })).toBe(isChanged);
    expect(describeViewState({ baseline, current, previous })).toMatchObject(remembered);
  });

  it('leaves the place of the last query alone until the new one has its own', () => {
    // The filter is new compared with the previous query, so the page at hand may still belong to
    // the old one.
    expect(describeViewState({ baseline, current: adults(), previous: byName() })).not.toHaveProperty('paginatorData');
    expect(describeViewState({ baseline, current: adults(), previous: adults() })).toHaveProperty('paginatorData');
  });
});
