import { InjectionToken, type TemplateRef } from '@angular/core';
import type { Observable } from 'rxjs';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';

/** Where the options of a full-text select come from. Every concrete control answers these questions. */
export interface FulltextSelectSource<T = unknown, V = unknown> {
  /** Loads what a query asks for: a page of the list, the hits of a search, or the records of some identifiers. */
  loadItems$(query: DataGridOptions): Observable<PagedResponse<T>>;
  mapItemToOption(item: T): SelectControlOption<V>;
  /** What every query has in common. It is copied before it is changed. */
  getInitialDataGridOptions(): DataGridOptions;

  /** What tells two values apart; by default the values themselves. */
  getValueIdentifier?(value: V): unknown;
  /** Entries that are offered before all others. */
  loadDefaultItems$?(): Observable<T[]>;
  /** How a query searches; by default by the keyword. */
  createQueryModifiersForFulltext?(text: string): readonly DataGridModifier[];
  /** How a query asks for certain records; by default by their ids. */
  createQueryModifiersForIdentifiers?(identifiers: readonly unknown[]): readonly DataGridModifier[];
  getPaginatorItemsPerPageCount?(): number;

  /** How an option looks. The template gets the option, and `isSelected` if the flag below is set. */
  readonly customOptionTemplate$?: Observable<TemplateRef<unknown> | null>;
  readonly SHOULD_PROPAGATE_SELECTED_OPTION_FLAG?: boolean;
}

/** The control whose options an implementation shows. */
export const FULLTEXT_SELECT = new InjectionToken<FulltextSelectSource>('FULLTEXT_SELECT');
