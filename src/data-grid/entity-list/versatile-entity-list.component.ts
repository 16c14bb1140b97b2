import { Component, Input, type TemplateRef } from '@angular/core';
import type { Observable } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedMeta } from '@core/query/paged-response';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type {
  CreatedItemsChange,
  DeletedItemsChange,
  ItemsComparison,
  ListedRecord,
  UpdatedItemsChange,
} from './list-changes';

export interface ListAnswer<T> {
  data: readonly T[];
  meta?: Partial<PagedMeta> | null;
}

type Template = TemplateRef<unknown> | null;

/**
 * What every look of the endless list has in common. A change of any input loads the list anew, so a page binds
 * functions and options that stay the same.
 */
@Component({ selector: 'qor-versatile-entity-list', template: '' })
export abstract class VersatileEntityListComponent<
  T extends ListedRecord = ListedRecord,
> extends BaseVersatileComponent {
  /** The query; without it, or without a loader, the list shows nothing. */
  @Input() options?: DataGridOptions | null;
  /** Loads one page, commonly `(request) => api.getAllWithMeta(request)`. */
  @Input() dataLoader?: ((request: RequestOptions) => Observable<ListAnswer<T>>) | null;

  @Input() createdItemsLoader?: (() => Observable<CreatedItemsChange<T>>) | null;
  @Input() updatedItemsLoader?: (() => Observable<UpdatedItemsChange<T>>) | null;
  @Input() deletedItemsLoader?: (() => Observable<DeletedItemsChange<T>>) | null;
  /** Rewrites all shown records at once, for example when all have been read. */
  @Input() allItemsModificationFunction$?: (() => Observable<(items: readonly T[]) => readonly T[]>) | null;
  /** Says which records the query no longer finds, though they are still shown: those after them have moved up. */
  @Input() isOutOfQuery?: ((record: T) => boolean) | null;
  /** Puts created records in their place; otherwise they stand on top. */
  @Input() orderFn?: ItemsComparison<T> | null;

  @Input() isLoadMoreActive = true;
  /** Goes before the page size of the query. */
  @Input() itemsPerPageCount?: number | null;
  @Input() trackByFn: (index: number, record: T) => unknown = (_, { id }) => id;

  /** One record. */
  @Input() recordTpl?: Template;
  /** Above the records; receives their number. */
  @Input() prependContentTpl?: Template;
  @Input() emptyContentTpl?: Template;
  @Input() allDataLoadedContentTpl?: Template;
  @Input() loadingContentTpl?: Template;
  /** In the middle of every page of records, and after the last one. */
  @Input() pageCenterContentTpl?: Template;
  @Input() shouldHideDefaultLoadingContentTpl?: boolean | null;
  @Input() shouldHideDefaultEmptyContentTpl?: boolean | null;
  /** These two are for looks that need them. */
  @Input() appendContentTpl?: Template;
  @Input() useGap = true;
}
