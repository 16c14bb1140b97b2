import { Injectable, inject } from '@angular/core';
import { CookieService } from 'ngx-cookie-service';
import { type Observable, catchError, map, of, switchMap } from 'rxjs';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { StoredDataView, type StoredViewData } from '../records/stored-data-view';
import { RegularStorageService } from './regular-storage.service';

/** Who looks at which grid. */
export interface DataViewStorageKeys {
  /** Absent when nobody is signed in. */
  userId?: number;
  /** Absent until a member has been chosen. */
  memberId?: number;
  dataViewType: string;
}

/** Older versions kept the state of grids in cookies of such names. */
const LEGACY_COOKIE_PREFIX = 'VIEW-';

/** The states of grids as they lie on the phone. */
@Injectable()
export class RegularDataViewsStorageService {
  static readonly STORAGE_NAME = 'qor/modules/data-views';
  static readonly STORAGE_KEYS = ['userId', 'memberId', 'dataViewType'] as const;

  private readonly cookiesService = inject(CookieService, { optional: true });
  private readonly regularStorage$ = inject(RegularStorageService)
    .createStorageConnection({
      storageName: RegularDataViewsStorageService.STORAGE_NAME,
      key: RegularDataViewsStorageService.STORAGE_KEYS,
      migrateFn: () => this.removeAllLegacyDataViewsCookies(),
    })
    .pipe(shareUntilDestroyed());

  /** Null when nothing is stored, or when it can't be read. */
  read(keys: DataViewStorageKeys): Observable<StoredViewData | null> {
    return this.regularStorage$.pipe(
      switchMap((storage) => storage.read(toTuple(keys))),
      map((record) => (record ? (new StoredDataView(record).data ?? null) : null)),
      catchError(() => of(null)),
    );
  }

  store(keys: DataViewStorageKeys, data: StoredViewData): Observable<void> {
    const record = new StoredDataView({ ...keys, data });
    return this.regularStorage$.pipe(switchMap((storage) => storage.store(toTuple(keys), record.inCreateFormat)));
  }

  delete(keys: DataViewStorageKeys): Observable<void> {
    return this.regularStorage$.pipe(switchMap((storage) => storage.delete(toTuple(keys))));
  }

  deleteAll(): Observable<void> {
    return this.regularStorage$.pipe(switchMap((storage) => storage.deleteAll()));
  }

  removeAllLegacyDataViewsCookies(): void {
    const names = Object.keys(this.cookiesService?.getAll() ?? {});
    for (const name of names) if (name.startsWith(LEGACY_COOKIE_PREFIX)) this.cookiesService?.delete(name);
  }
}

const toTuple = (keys: DataViewStorageKeys): unknown[] =>
  RegularDataViewsStorageService.STORAGE_KEYS.map((name) => keys[name]);
