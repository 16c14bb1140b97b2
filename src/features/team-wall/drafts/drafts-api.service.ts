import { Injectable, inject } from '@angular/core';
import { type Observable, concatMap, filter, from, mergeMap, take, tap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { sendsOnce } from '@core/api/sends-once';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { deepEqual } from '@core/lib/deep-equal';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withoutPagination } from '@core/query/data-grid-modifiers';
import { Draft } from '../records/draft';
import { type DeletedDraft, DraftsActionsService } from './drafts-actions.service';

/** Every change that the gateway has accepted is announced. */
@Injectable()
export class DraftsApiService extends CrudApiService<Draft> {
  readonly endpoint = 'drafts';
  readonly model = Draft;

  private readonly actions = inject(DraftsActionsService);
  private readonly sendOnce = sendsOnce();

  /** Once, on a bad line as well. */
  override create(draft: Draft): Observable<Draft> {
    return this.sendOnce(draft.custom_id, {
      send: (request) => super.create(draft, request),
      arrived$: this.findSame(draft),
      handleCopies: (copies) => from(copies).pipe(concatMap(({ id }) => this.deleteById(id, QUIET_REQUEST))),
    }).pipe(tap((created) => this.actions.draftCreated.next(created)));
  }

  override updatePart(draft: Draft, requestOptions?: RequestOptions): Observable<Draft> {
    return super.updatePart(draft, requestOptions).pipe(tap((updated) => this.actions.draftUpdated.next(updated)));
  }

  override deleteById(id: number, requestOptions?: RequestOptions): Observable<unknown> {
    return this.deleteAndAnnounce({ draft: { id } }, requestOptions);
  }

  deleteByIdWithRedirectPath(
    id: number,
    redirectPath$: Observable<string | null>,
    requestOptions?: RequestOptions,
  ): Observable<unknown> {
    return this.deleteAndAnnounce({ draft: { id }, redirectPath$ }, requestOptions);
  }

  private findSame(draft: Draft): Observable<Draft> {
    const options = createDataGridOptions(sortByCreatedDesc, withoutPagination);
    const sent = JSON.parse(JSON.stringify(draft.inCreateFormat)) as unknown;
    return this.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      mergeMap((drafts) => drafts),
      filter(({ inCreateFormat }) => deepEqual(inCreateFormat, sent)),
    );
  }

  private deleteAndAnnounce(deleted: DeletedDraft, requestOptions?: RequestOptions): Observable<unknown> {
    return super.deleteById(deleted.draft.id, requestOptions).pipe(tap(() => this.actions.draftDeleted.next(deleted)));
  }
}
