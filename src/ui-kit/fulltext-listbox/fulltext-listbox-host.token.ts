import { InjectionToken, type TemplateRef } from '@angular/core';
import type { Observable } from 'rxjs';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import type { ListboxOption } from './listbox-option';

/** What an element says about the records that its listbox offers. */
export interface FulltextListboxHost<T = unknown> {
  getInitialDataGridOptions(): DataGridOptions;
  loadItems$(options: DataGridOptions): Observable<PagedResponse<T>>;
  mapItemToOption(item: T): ListboxOption<T>;
  getPaginatorItemsPerPageCount?(): number;
  /** Replaces the search for the text. */
  createQueryModifiersForFulltext?(text: string): readonly DataGridModifier[];
  customOptionTemplate$?: Observable<TemplateRef<unknown> | null>;
}

export const FULLTEXT_LISTBOX = new InjectionToken<FulltextListboxHost>('FULLTEXT_LISTBOX');
