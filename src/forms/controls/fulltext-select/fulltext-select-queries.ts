import {
  type DataGridModifier,
  withFilter,
  withPagination,
  withSearch,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { FulltextSelectSource } from './fulltext-select.token';

const onPage =
  (page: number): DataGridModifier =>
  ({ paginator }) =>
    (paginator.page = page);

/** What a full-text select asks the gateway for. Pages are counted from 1. */
export class FulltextSelectQueries {
  constructor(
    private readonly source: FulltextSelectSource,
    private readonly additionalModifiers: readonly DataGridModifier[],
  ) {}

  page(page: number): DataGridOptions {
    return this.create(...this.pageModifiers(page));
  }

  search(text: string, page: number): DataGridOptions {
    const searched = this.source.createQueryModifiersForFulltext?.(text) ?? [withSearch(text)];
    return this.create(...this.pageModifiers(page), ...searched);
  }

  identifiers(identifiers: readonly unknown[]): DataGridOptions {
    const wanted = this.source.createQueryModifiersForIdentifiers?.(identifiers) ?? [
      withFilter('id', FilterOperator.IN, identifiers),
      withoutPagination,
    ];
    return this.create(...wanted);
  }

  count(): DataGridOptions {
    return this.create(withPagination(0));
  }

  private pageModifiers(page: number): DataGridModifier[] {
    return [withPagination(this.source.getPaginatorItemsPerPageCount?.()), onPage(page)];
  }

  private create(...modifiers: readonly DataGridModifier[]): DataGridOptions {
    return modifyDataGridOptions(this.source.getInitialDataGridOptions(), ...this.additionalModifiers, ...modifiers);
  }
}
