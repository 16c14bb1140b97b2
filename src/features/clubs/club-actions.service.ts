import { Injectable, type OnDestroy } from '@angular/core';
import { Subject, merge } from 'rxjs';
import type { UsedClub } from '@session/records/used-club';

/** Tells what happens to the clubs that this phone keeps; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class ClubActionsService implements OnDestroy {
  readonly clubStored$ = new Subject<UsedClub>();
  /** A club or one of its logins is gone. */
  readonly clubDeleted$ = new Subject<UsedClub>();
  readonly allClubActions$ = merge(this.clubStored$, this.clubDeleted$);

  ngOnDestroy(): void {
    this.clubStored$.complete();
    this.clubDeleted$.complete();
  }
}
