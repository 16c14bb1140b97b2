import { Injectable, type OnDestroy } from '@angular/core';
import { Subject } from 'rxjs';

/** Tells the list of messages what has been read elsewhere. */
@Injectable({ providedIn: 'root' })
export class MailingActionsService implements OnDestroy {
  readonly allMailingMessagesMarkedAsViewed = new Subject<void>();
  /** Carries the message's id. */
  readonly mailingMessageViewed = new Subject<number>();

  ngOnDestroy(): void {
    this.allMailingMessagesMarkedAsViewed.complete();
    this.mailingMessageViewed.complete();
  }
}
