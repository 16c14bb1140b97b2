import { Component, DestroyRef, ErrorHandler, computed, inject, signal } from '@angular/core';
import {
  EMPTY,
  type Observable,
  Subject,
  animationFrames,
  concatMap,
  defaultIfEmpty,
  defer,
  filter,
  finalize,
  map,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { reportFailure } from '@core/errors/report-failure';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withFirstPage, withPagination } from '@core/query/data-grid-modifiers';
import { DataGridPaginator } from '@core/query/data-grid-paginator';
import { emptyPagedResponse } from '@core/query/paged-response';
import { appendNewItems, mergeUpdatedItems, prependCreatedItems, removeDeletedItems } from './apply-list-changes';
import type { CreatedItemsChange, ListedRecord } from './list-changes';
import { type ListAnswer, VersatileEntityListComponent } from './versatile-entity-list.component';

type ListChange<T> = (shown: readonly T[]) => readonly T[];

/** The paging of every endless list; a look adds the template and the event that asks for more. */
@Component({ selector: 'qor-base-entity-list', template: '' })
export abstract class BaseEntityListComponent<
  T extends ListedRecord = ListedRecord,
  LoadMoreEvent = unknown,
> extends VersatileEntityListComponent<T> {
  private readonly errorHandler = inject(ErrorHandler);
  /** A new first page: whatever is still on its way belongs to an older list. */
  private readonly listStarted$ = new Subject<void>();
  /** While a first page is on its way: what has changed since it was asked for, and its answer may not know. */
  private changesSince: ListChange<T>[] | null = null;
  /** As the page has asked for it: the size of later ones follows the records that are shown, however few. */
  private firstPageSize = DataGridPaginator.defaultItemsCountPerPage;

  readonly data = signal<readonly T[]>([]);
  readonly initialDataLoading = signal(false);
  readonly loadMoreDataLoading = signal(false);
  readonly dataLoading = computed(() => this.initialDataLoading() || this.loadMoreDataLoading());
  readonly isAllDataLoaded = signal(false);
  /** The page that was asked for last. */
  readonly currentPage = signal(1);
  /** Of the latest first page; unknown until it is there. */
  readonly pageCount = signal<number | undefined>(undefined);
  /** The latest load brought nothing. */
  readonly hasFailed = signal(false);

  protected readonly destroyRef = inject(DestroyRef);

  constructor() {
    super();
    this.observeCreatedItems();
    this.observeUpdatedItems();
    this.observeDeletedItems();
    this.observeAllItemsModificationFunction();
    this.changes$
      .pipe(
        tap((changes) => {
          if ('options' in changes && this.options) this.firstPageSize = this.options.paginator.perPage;
        }),
        switchMap(() => (this.dataLoader ? this.startAnew() : EMPTY)),
      )
      .subscribe();
    this.destroyRef.onDestroy(() => this.listStarted$.next());
  }

  /** After every attempt to load another page, whatever came of it. */
  protected abstract onLoadMoreComplete(event: LoadMoreEvent): void;

  /** The page size from which the next window is worked out. */
  get itemsPerPage(): number {
    return this.itemsPerPageCount || this.options?.paginator.perPage || DataGridPaginator.defaultItemsCountPerPage;
  }

  /** The list pages through a query of its own; that of the page stays as it is. */
  enablePagination(): void {
    this.options &&= modifyDataGridOptions(this.options, withPagination(this.itemsPerPage), withFirstPage);
  }

  /** For whoever listens: the first page of the query as it is now. */
  startAnew(clearCache = false): Observable<unknown> {
    return defer(() => {
      this.enablePagination();
      return this.initialDataLoader(clearCache);
    });
  }

  initialDataLoader(clearCache = false): Observable<unknown> {
    return defer(() => {
      this.listStarted$.next();
      this.data.set([]);
      this.currentPage.set(1);
      this.pageCount.set(undefined);
      this.hasFailed.set(false);
      const { options } = this;
      if (!options || !this.dataLoader) return of(this.acceptFirstPage(emptyPagedResponse));
      this.initialDataLoading.set(true);
      this.changesSince = [];
      // Whoever asks once more stays on the page, whatever comes of it.
      return this.ask({ options, ...(clearCache && { ...QUIET_REQUEST, clearCacheBeforeRequest: true }) }).pipe(
        tap((answer) => answer && this.acceptFirstPage(answer)),
        finalize(() => {
          this.isAllDataLoaded.set(this.checkAllDataLoaded());
          this.initialDataLoading.set(false);
        }),
      );
    });
  }

  /** The first page as it is now. Until it is there, and without an answer, people go on with the one that is shown. */
  renewFirstPage(tellFailure: () => void): Observable<unknown> {
    return defer(() => {
      if (!this.data().length) return this.startAnew(true);
      this.listStarted$.next();
      this.data.update((shown) => shown.slice(0, this.firstPageSize));
      this.isAllDataLoaded.set(this.checkAllDataLoaded());
      return this.renew(tellFailure);
    });
  }

  /**
   * Puts what there is now in place of what is shown, as far down as people have come. Without an answer the old records
   * stay, and nobody hears of it who hasn't asked.
   */
  renew(tellFailure?: () => void): Observable<unknown> {
    return defer(() => {
      if (!this.options || !this.dataLoader) return EMPTY;
      const size = this.itemsPerPageCount || this.firstPageSize;
      const wholePages = size * Math.max(1, Math.ceil(this.data().length / size));
      const options = modifyDataGridOptions(this.options, withPagination(size), withFirstPage);
      const request = modifyDataGridOptions(options, withPagination(wholePages));
      this.changesSince = [];
      return this.dataLoader({ ...QUIET_REQUEST, clearCacheBeforeRequest: true, options: request }).pipe(
        take(1),
        tap({ error: tellFailure }),
        reportFailure(this.errorHandler),
        takeUntil(this.listStarted$),
        switchMap((answer) => {
          // Whoever has scrolled on meanwhile has come further down.
          if (this.data().length > wholePages) return this.renew(tellFailure);
          // A next page that is on its way still follows. A first one comes too late.
          if (this.initialDataLoading()) this.listStarted$.next();
          this.options = options;
          this.acceptFirstPage(answer);
          this.pageCount.set(Math.ceil((answer.meta?.item_count ?? 0) / size) || 1);
          this.isAllDataLoaded.set(this.checkAllDataLoaded());
          this.hasFailed.set(false);
          return EMPTY;
        }),
      );
    });
  }

  loadMore(event: LoadMoreEvent): void {
    // The end of the list asks by itself, and whoever scrolls there asks, too. Both are answered when the page is there.
    if (this.loadMoreDataLoading()) return;
    const { options } = this;
    if (!options || !this.dataLoader || this.isAllDataLoaded() || this.initialDataLoading()) {
      return this.onLoadMoreComplete(event);
    }
    this.updatePaginator();
    this.currentPage.set(options.paginator.page);
    this.loadMoreDataLoading.set(true);
    let isLastPage = false;
    // What is shown stays, whatever becomes of the rest: the end of the list offers to try again.
    this.ask({ ...QUIET_REQUEST, options })
      .pipe(
        concatMap((answer) => {
          if (answer?.meta) options.paginator.totalItems = answer.meta.item_count;
          isLastPage = this.currentPage() >= (answer?.meta?.page_count ?? Infinity);
          return inPortions(answer?.data ?? []);
        }),
        takeUntil(this.listStarted$),
        finalize(() => {
          this.onLoadMoreComplete(event);
          // What others have added on top meanwhile is counted, but doesn't follow below.
          this.isAllDataLoaded.set(isLastPage || this.checkAllDataLoaded());
          this.loadMoreDataLoading.set(false);
        }),
      )
      .subscribe((records) => this.data.update((shown) => appendNewItems(shown, records)));
  }

  checkAllDataLoaded(): boolean {
    const totalItems = this.options?.paginator.totalItems;
    return typeof totalItems !== 'number' || this.countFound() >= totalItems;
  }

  protected observeCreatedItems(): void {
    this.follow('createdItemsLoader', () => this.createdItemsLoader).subscribe((change) => {
      if (change.areNewestOnly && !this.initialDataLoading() && !this.showsAnyOf(change)) this.renew().subscribe();
      const order = this.orderFn ?? undefined;
      this.data.update((shown) => prependCreatedItems(shown, change, order));
      const missing = { ...change, ignoreAlreadyExistingItems: true };
      this.changesSince?.push((shown) => prependCreatedItems(shown, missing, order));
      this.updatePaginator();
    });
  }

  protected observeUpdatedItems(): void {
    this.follow('updatedItemsLoader', () => this.updatedItemsLoader).subscribe((change) =>
      this.change((shown) => mergeUpdatedItems(shown, change)),
    );
  }

  protected observeDeletedItems(): void {
    this.follow('deletedItemsLoader', () => this.deletedItemsLoader).subscribe((change) => {
      this.change((shown) => removeDeletedItems(shown, change));
      this.updatePaginator();
    });
  }

  protected observeAllItemsModificationFunction(): void {
    this.follow('allItemsModificationFunction$', () => this.allItemsModificationFunction$).subscribe((modify) =>
      this.change(modify),
    );
  }

  /** What the latest function of an input brings. */
  private follow<C>(input: keyof this & string, read: () => (() => Observable<C>) | null | undefined): Observable<C> {
    return this.changes$.pipe(
      filter((changes) => input in changes),
      switchMap(() => read()?.().pipe(reportFailure(this.errorHandler)) ?? EMPTY),
      takeUntilDestroyed({ destroyRef: this.destroyRef }),
    );
  }

  /** One answer, or null when none comes; ends silently once a newer list has started. */
  private ask(request: RequestOptions): Observable<ListAnswer<T> | null> {
    return defer(() => this.dataLoader?.(request) ?? EMPTY).pipe(
      take(1),
      reportFailure(this.errorHandler),
      defaultIfEmpty(null),
      tap((answer) => this.hasFailed.set(!answer)),
      takeUntil(this.listStarted$),
    );
  }

  private showsAnyOf({ items }: CreatedItemsChange<T>): boolean {
    const ids = new Set(items.map(({ item }) => item.id));
    return !items.length || this.data().some(({ id }) => ids.has(id));
  }

  private change(change: ListChange<T>): void {
    this.data.update(change);
    this.changesSince?.push(change);
  }

  private acceptFirstPage({ data, meta }: ListAnswer<T>): void {
    const records = (this.changesSince ?? []).reduce((shown, change) => change(shown), data);
    this.changesSince = null;
    this.data.set(records);
    this.pageCount.set(meta?.page_count || 1);
    if (!meta || !this.options) return;
    const { item_count: count } = meta;
    this.options.paginator.totalItems = count === undefined ? count : count + records.length - data.length;
  }

  /** How many of the shown records the query still finds. */
  private countFound(): number {
    return this.data().filter((record) => !this.isOutOfQuery?.(record)).length;
  }

  /** Where the list goes on, by the records that it shows. */
  private updatePaginator(): void {
    const paginator = this.options?.paginator;
    if (!paginator) return;
    const { perPage, nextPage } = DataGridPaginator.calcPaginator(this.countFound(), this.itemsPerPage);
    paginator.perPage = perPage;
    paginator.page = nextPage + 1;
  }
}

const PORTIONS = 10;

/**
 * A few records every other frame: a slow phone would stop scrolling for a whole page of them. The frame between is for
 * their pictures, and for whoever scrolls.
 */
function inPortions<T>(records: readonly T[]): Observable<readonly T[]> {
  const size = Math.ceil(records.length / PORTIONS);
  return animationFrames().pipe(
    filter((_, frame) => frame % 2 === 0),
    take(size && Math.ceil(records.length / size)),
    map((_, index) => records.slice(index * size, (index + 1) * size)),
  );
}
