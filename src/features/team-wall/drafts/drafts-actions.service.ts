import { Injectable, type OnDestroy } from '@angular/core';
import { type Observable, Subject } from 'rxjs';
import type { Draft } from '../records/draft';

export interface DeletedDraft {
  draft: Pick<Draft, 'id'>;
  /** The path to go to now that the draft has become something else. */
  redirectPath$?: Observable<string | null>;
}

/** Tells open lists and counts what has happened to drafts. */
@Injectable({ providedIn: 'root' })
export class DraftsActionsService implements OnDestroy {
  readonly draftCreated = new Subject<Draft>();
  readonly draftUpdated = new Subject<Draft>();
  readonly draftDeleted = new Subject<DeletedDraft>();

  ngOnDestroy(): void {
    this.draftCreated.complete();
    this.draftUpdated.complete();
    this.draftDeleted.complete();
  }
}
