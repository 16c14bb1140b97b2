import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  defaultIfEmpty,
  defer,
  firstValueFrom,
  map,
  of,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { cloneDataGridOptions } from '@core/query/create-data-grid-options';
import { DataGridOptions } from '@core/query/data-grid-options';
import { DataGridPaginator } from '@core/query/data-grid-paginator';
import { AuthService } from '@session/auth.service';
import { DataViewsApiService } from '../api/data-views-api.service';
import type { DataView } from '../records/data-view';
import type { StoredViewData } from '../records/stored-data-view';
import { type DataViewStorageKeys, RegularDataViewsStorageService } from './regular-data-views-storage.service';

/** Adapts a restored query to the figure that was chosen above the grid. */
export type FragmentSpecificNavigation = (
  options: DataGridOptions,
  fragment: string | null,
) => Observable<DataGridOptions>;

export interface LoadViewOptions {
  dataViewType: string;
  defaultOptions?: DataGridOptions | null;
  fragmentSpecificNavigationFn$?: FragmentSpecificNavigation;
}

/** Answers after which a view will never come back. */
const GONE = [403, 404, 410];

/** Lets every user find each grid as it was left, apart for every member for whom they act. */
@Injectable()
export class DataViewStorageService {
  private readonly regularDataViewsStorageService = inject(RegularDataViewsStorageService);
  private readonly dataViewsApi = inject(DataViewsApiService);
  private readonly auth = inject(AuthService);
  /** Each write begins with what the one before has stored. */
  private lastWrite: Promise<unknown> = Promise.resolve();
  /** Saved views that could not be loaded. Until the grid opens again, it does without them. */
  private readonly missedViews = new Set<number>();

  private readonly dataViewStorageUserKeys$ = this.auth.readyCurrentSession$.pipe(
    take(1),
    map((session) => ({ userId: session?.user?.id, memberId: session?.active_member?.id })),
  );

  getStoredView(dataViewType: string): Observable<StoredViewData | null> {
    return this.withKeys(dataViewType, (keys) => this.regularDataViewsStorageService.read(keys));
  }

  /** Null clears a part of the state; what is absent or empty leaves it as it was. */
  storeView(dataViewType: string, update: StoredViewData): Observable<void> {
    return defer(() => {
      const write = this.lastWrite.then(() => firstValueFrom(this.mergeIntoStoredView(dataViewType, update)));
      this.lastWrite = write.catch(() => undefined);
      return write;
    });
  }

  /** Null when there is no such view any more, and the grid's state with it, or when it can't be had now. */
  loadRemoteView(dataViewType: string, remoteViewId: number): Observable<DataView | null> {
    if (this.missedViews.has(remoteViewId)) return of(null);
    return this.dataViewsApi.getSingle(remoteViewId, QUIET_REQUEST).pipe(
      take(1),
      catchError((error: unknown) => (isGone(error) ? this.forget(dataViewType) : EMPTY)),
      defaultIfEmpty(null),
      tap((view) => view ?? this.missedViews.add(remoteViewId)),
    );
  }

  /** The query with which a grid opens; null leaves that to its owner. */
  loadView$({ dataViewType, defaultOptions, fragmentSpecificNavigationFn$ }: LoadViewOptions) {
    return this.getStoredView(dataViewType).pipe(
      switchMap((stored) => (stored ? this.restoreView(dataViewType, stored, defaultOptions) : of(null))),
      switchMap((options) =>
        options ? this.applyStoredDataToOptions$(dataViewType, options, fragmentSpecificNavigationFn$) : of(null),
      ),
      catchError(() => of(null)),
    );
  }

  private restoreView(
    dataViewType: string,
    { localViewData, remoteViewId }: StoredViewData,
    defaultOptions: DataGridOptions | null | undefined,
  ): Observable<DataGridOptions | null> {
    if (localViewData) return of(DataGridOptions.parseFromJSON(localViewData));
    if (remoteViewId) {
      this.missedViews.delete(remoteViewId);
      return this.loadRemoteView(dataViewType, remoteViewId).pipe(
        map((view) => view && DataGridOptions.parseFromJSON(view)),
      );
    }
    return of(defaultOptions ? cloneDataGridOptions(defaultOptions, { preserveFiltersDefaultFlag: true }) : null);
  }

  /** Page and search, and the chosen figure. */
  private applyStoredDataToOptions$(
    dataViewType: string,
    options: DataGridOptions,
    navigateToFragment: FragmentSpecificNavigation = of,
  ): Observable<DataGridOptions | null> {
    return this.getStoredView(dataViewType).pipe(
      switchMap((stored) => {
        if (!stored) return of(null);
        const { paginatorData, fulltextSearch, fragment } = stored;
        if (paginatorData) options.paginator = DataGridPaginator.createFromJSON(paginatorData);
        if (fulltextSearch) options.fulltextSearchKeyword = fulltextSearch;
        return navigateToFragment(options, fragment ?? null).pipe(take(1));
      }),
    );
  }

  private mergeIntoStoredView(dataViewType: string, update: StoredViewData): Observable<void> {
    return this.withKeys(dataViewType, (keys) =>
      this.regularDataViewsStorageService.read(keys).pipe(
        switchMap((stored) =>
          this.regularDataViewsStorageService.store(keys, {
            paginatorData: merged(update.paginatorData, stored?.paginatorData),
            fulltextSearch: merged(update.fulltextSearch, stored?.fulltextSearch),
            localViewData: merged(update.localViewData, stored?.localViewData),
            remoteViewId: merged(update.remoteViewId, stored?.remoteViewId),
            fragment: merged(update.fragment, stored?.fragment),
          }),
        ),
      ),
    );
  }

  /** The saved view has been deleted elsewhere, or is no longer for this user. */
  private forget(dataViewType: string): Observable<null> {
    this.dataViewsApi.clearCache();
    return this.withKeys(dataViewType, (keys) => this.regularDataViewsStorageService.delete(keys)).pipe(
      map(() => null),
    );
  }

  private withKeys<T>(dataViewType: string, act: (keys: DataViewStorageKeys) => Observable<T>): Observable<T> {
    return this.dataViewStorageUserKeys$.pipe(switchMap((userKeys) => act({ ...userKeys, dataViewType })));
  }
}

function merged<T>(update: T | null | undefined, stored: T | null | undefined): T | null | undefined {
  return update === null ? null : update || stored;
}

const isGone = (error: unknown): boolean => error instanceof HttpErrorResponse && GONE.includes(error.status);
