import { Injectable, type OnDestroy, inject } from '@angular/core';
import { type Observable, Subject, merge } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import type { MemberInvitation } from './records/member-invitation';
import type { MemberRepresentative } from './records/member-representative';

/** Tells open lists what happens to representatives; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class MemberRepresentativeActionsService implements OnDestroy {
  readonly memberRepresentativeUpdated = new Subject<MemberRepresentative>();
  /** Holds only the id. */
  readonly memberRepresentativeDeleted = new Subject<MemberRepresentative>();
  /** Holds only the id and a `user_id` of null. */
  readonly memberRepresentativeAccessRevoked = new Subject<MemberRepresentative>();
  readonly memberRepresentativeCreated = new Subject<MemberRepresentative>();
  readonly memberRepresentativeInvited = new Subject<MemberInvitation>();

  readonly allMemberRepresentativeActions$: Observable<MemberRepresentative | MemberInvitation> = merge(
    this.memberRepresentativeUpdated,
    this.memberRepresentativeDeleted,
    this.memberRepresentativeAccessRevoked,
    this.memberRepresentativeCreated,
    this.memberRepresentativeInvited,
  );

  constructor() {
    const apiCache = inject(ApiCacheService);
    // Members are shown with those who act for them.
    this.allMemberRepresentativeActions$.subscribe(() => apiCache.clearEndpoint('members'));
  }

  ngOnDestroy(): void {
    this.memberRepresentativeUpdated.complete();
    this.memberRepresentativeDeleted.complete();
    this.memberRepresentativeAccessRevoked.complete();
    this.memberRepresentativeCreated.complete();
    this.memberRepresentativeInvited.complete();
  }
}
