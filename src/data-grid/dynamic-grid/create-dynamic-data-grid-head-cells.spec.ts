import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withVisibleCells } from '@core/query/data-grid-modifiers';
import { orderHeadCellsByVisibleCells } from '@data-grid/grid/order-head-cells-by-visible-cells';
import type { TableCellDirective } from '@data-grid/table/table-templates';
import { createDynamicDataGridHeadCells } from './create-dynamic-data-grid-head-cells';

const schema = ['id', 'name', 'age'].map((key) => ({ key, label: key, type: 'String', sortable: key !== 'id' }));
const photo = { tableHeadCell: { title: 'photo' } };

describe('The columns of a described grid', () => {
  it.each([
    ['the first', [], 'id'],
    ['the most wanted that is there', ['full_name', 'name', 'id'], 'name'],
  ])('gives the room to %s', (_, wanted, main) => {
    const cells = createDynamicDataGridHeadCells(schema, [photo], wanted);
    expect(cells.map(({ title }) => title)).toEqual(['photo', 'id', 'name', 'age']);
    expect(cells.filter(({ isFullWidth }) => isFullWidth).map(({ title }) => title)).toEqual([main]);
    expect(cells.filter(({ isFixed }) => isFixed).map(({ title }) => title)).toEqual(['photo', main]);
    expect(cells.map(({ sortKey }) => sortKey)).toEqual([undefined, undefined, ['name'], ['age']]);
  });

  it('stand in the order of the query, fixed ones first', () => {
    const cell = (id: string, isFixed = false) => ({ title: id, isFixed, cellDirective: { id } as TableCellDirective });
    const cells = [cell('a'), cell('b'), cell('photo', true), cell('c'), cell('name', true)];
    const ordered = orderHeadCellsByVisibleCells(cells, createDataGridOptions(withVisibleCells(['c', 'name', 'a'])));
    expect(ordered.map(({ title }) => title)).toEqual(['photo', 'c', 'name', 'a', 'b']);
  });
});
