import { Injectable, inject } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { RequestOptions } from '@core/api/request-options';
import { Draft } from '../records/draft';
import { type DeletedDraft, DraftsActionsService } from './drafts-actions.service';

/** Every change that the gateway has accepted is announced. */
@Injectable()
export class DraftsApiService extends CrudApiService<Draft> {
  readonly endpoint = 'drafts';
  readonly model = Draft;

  private readonly actions = inject(DraftsActionsService);

  override create(draft: Draft): Observable<Draft> {
    return super.create(draft).pipe(tap((created) => this.actions.draftCreated.next(created)));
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

  private deleteAndAnnounce(deleted: DeletedDraft, requestOptions?: RequestOptions): Observable<unknown> {
    return super.deleteById(deleted.draft.id, requestOptions).pipe(tap(() => this.actions.draftDeleted.next(deleted)));
  }
}
