import { DestroyRef, Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  combineLatest,
  defer,
  map,
  merge,
  shareReplay,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withPagination } from '@core/query/data-grid-modifiers';
import { referenceTypeFilterModifier } from '@core/query/reference-type-filter-modifier';
import { AuthService } from '@session/auth.service';
import { draftsDefaultQueryModifiers } from './draft-modifiers';
import { DraftsActionsService } from './drafts-actions.service';
import { DraftsApiService } from './drafts-api.service';

/** Knows whether there is anything on the pages of drafts. */
@Injectable()
export class DraftsPageAvailabilityService {
  private readonly draftsApi = inject(DraftsApiService);
  private readonly actions = inject(DraftsActionsService);
  private readonly auth = inject(AuthService);
  private readonly destroyRef = inject(DestroyRef);

  /** How many there are, now and after each new or deleted one. Without an answer the last number stays. */
  draftsCount$(referenceType: number, modifiers: readonly DataGridModifier[] = []): Observable<number> {
    const changes$ = merge(this.actions.draftCreated, this.actions.draftDeleted).pipe(startWith(null));
    return combineLatest([draftsDefaultQueryModifiers(referenceType, this.auth), changes$]).pipe(
      switchMap(([defaults]) => this.count(referenceType, [...defaults, ...modifiers])),
      takeUntilDestroyed({ destroyRef: this.destroyRef }),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
  }

  private count(referenceType: number, modifiers: readonly DataGridModifier[]): Observable<number> {
    const options = createDataGridOptions(withPagination(0), referenceTypeFilterModifier(referenceType), ...modifiers);
    return defer(() => this.draftsApi.getAllWithMeta({ ...QUIET_REQUEST, options })).pipe(
      take(1),
      map(({ meta }) => meta.item_count),
      catchError(() => EMPTY),
    );
  }
}
