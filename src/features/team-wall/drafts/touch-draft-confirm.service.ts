import { Injectable, inject } from '@angular/core';
import { type Observable, map, take } from 'rxjs';
import { IonDraftConfirmService } from '@kit/confirm/ion-draft-confirm.service';
import type { Draft } from '../records/draft';
import { DraftsApiService } from './drafts-api.service';

@Injectable()
export class TouchDraftConfirmService extends IonDraftConfirmService<Draft> {
  private readonly draftsApi = inject(DraftsApiService);

  protected override createDraft$(draft: Draft): Observable<boolean> {
    return this.draftsApi.create(draft).pipe(
      take(1),
      map(() => true),
    );
  }
}
