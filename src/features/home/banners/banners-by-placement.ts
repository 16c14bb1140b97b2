import { DestroyRef, ErrorHandler, type Injector } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import {
  type Observable,
  catchError,
  combineLatest,
  debounceTime,
  filter,
  map,
  of,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { BannersApiService } from '@core/api/banners-api.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { ViewportService } from '@core/platform/viewport.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { Banner } from '@core/records/banner';
import { BannerFormat } from '@core/records/banner-format';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

export type BannersByPlacement = Partial<Record<BannerFormat, Banner>>;

export interface BannersFor {
  /** The page's own: it says for how long banners are wanted. The page imports `BannerModule`. */
  injector: Injector;
  teamId?: number | null;
}

/**
 * One banner a format, asked for again whenever a page is opened: clubs count and rotate them. A failure leaves what is
 * there.
 *
 *     protected readonly banners$ = getBannersByPlacement$({ injector: inject(Injector) });
 */
export function getBannersByPlacement$({ injector, teamId = null }: BannersFor): Observable<BannersByPlacement> {
  const banners = injector.get(BannersApiService);
  const errorHandler = injector.get(ErrorHandler);
  let latest: BannersByPlacement = {};
  const load = (isMobile: boolean): Observable<BannersByPlacement> => {
    const options = createDataGridOptions(
      withFilter('placement', FilterOperator.IN, bannerFormatsForPlacement(isMobile)),
      withFilter('team_id', FilterOperator.EQUAL, teamId),
    );
    return banners.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      map((all) => (latest = firstOfEachFormat(all))),
      catchError((error: unknown) => {
        errorHandler.handleError(error);
        return of(latest);
      }),
    );
  };
  return injector
    .get(GlobalPermissionsService)
    .canActiveMember$({ objectReferenceType: REFERENCE_TYPE.banner, permissionType: 'access' })
    .pipe(
      switchMap((isAllowed) =>
        isAllowed
          ? combineLatest([injector.get(ViewportService).isMobile$, arrivals(injector.get(Router))]).pipe(
              debounceTime(0),
              switchMap(([isMobile]) => load(isMobile)),
            )
          : of({}),
      ),
      shareUntilDestroyed({ destroyRef: injector.get(DestroyRef) }),
    );
}

/** The formats that fit the device. */
export function bannerFormatsForPlacement(isMobile = false): BannerFormat[] {
  return [BannerFormat.square, isMobile ? BannerFormat.wideMobile : BannerFormat.wideDesktop];
}

/** A fragment only names a place on the page. */
const arrivals = (router: Router): Observable<unknown> =>
  router.events.pipe(
    filter((event) => event instanceof NavigationEnd && !event.urlAfterRedirects.includes('#')),
    startWith(null),
  );

function firstOfEachFormat(banners: readonly Banner[]): BannersByPlacement {
  const byFormat: BannersByPlacement = {};
  for (const banner of banners) byFormat[banner.placement as BannerFormat] ??= banner;
  return byFormat;
}
