import { Injectable, type OnDestroy, inject } from '@angular/core';
import { type Observable, Subject, filter, map, merge } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { inOwnTime } from '@core/live/in-own-time';
import { storedMembers } from './api/stored-members';
import type { Member } from './records/member';
import type { MemberHealthCheckup } from './records/member-health-checkup';
import type { MemberRepresentative } from './records/member-representative';

/** Where the gateway tells of members, and of what it keeps for them. */
const TELL_OF_MEMBERS = ['members', 'team-members', 'member-files', 'health-checkups'];

/** Tells open screens what happens to members; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class MembersActionsService implements OnDestroy {
  /** Members have changed what is known about them, or the club has. */
  readonly memberUpdated = new Subject<{ id: number }>();
  /** The member has an unread notification more. */
  readonly memberNotified = new Subject<{ id: number }>();
  readonly internalNoteUpdated = new Subject<Pick<Member, 'id' | 'internal_note'>>();
  readonly healthCheckupUploaded = new Subject<MemberHealthCheckup>();
  readonly pairedWithRepresentative = new Subject<MemberRepresentative>();
  readonly memberRecovered = new Subject<{ id: number }>();
  readonly memberDeleted = new Subject<{ id: number }>();
  readonly membersBulkUpdated = new Subject<{ ids: readonly number[] }>();

  /** Staff have changed, added or removed members on this phone: teams may have others now. */
  readonly changedByStaff = merge(this.memberRecovered, this.memberDeleted, this.membersBulkUpdated);

  private readonly changed = new Subject<readonly (number | null | undefined)[]>();

  constructor() {
    const apiCache = inject(ApiCacheService);
    const stored = storedMembers();
    const forget = (ids: readonly (number | null | undefined)[]) => {
      for (const id of ids) if (id) stored.delete(id);
      for (const endpoint of TELL_OF_MEMBERS) apiCache.clearEndpoint(endpoint);
    };
    this.memberNotified.subscribe(({ id }) => forget([id]));
    merge(
      merge(this.memberUpdated, this.internalNoteUpdated, this.memberRecovered, this.memberDeleted).pipe(
        map(({ id }) => [id]),
      ),
      this.healthCheckupUploaded.pipe(map(({ member_id }) => [member_id])),
      this.membersBulkUpdated.pipe(map(({ ids }) => ids)),
    ).subscribe((ids) => {
      forget(ids);
      this.changed.next(ids);
    });
  }

  /** Speaks after every change of a member, once nothing old is kept any more: at once after one on this phone. */
  changesOf(memberId: () => number | undefined): Observable<unknown> {
    return merge(this.changed.pipe(filter((ids) => ids.includes(memberId()))), this.newsOf(memberId));
  }

  /**
   * Much of what others do, on phones of their own or in the club's office, has no live event, but the member is told: a
   * reason to look again.
   */
  newsOf(memberId: () => number | undefined): Observable<unknown> {
    return this.memberNotified.pipe(
      filter(({ id }) => id === memberId()),
      inOwnTime(),
    );
  }

  ngOnDestroy(): void {
    this.memberUpdated.complete();
    this.memberNotified.complete();
    this.internalNoteUpdated.complete();
    this.healthCheckupUploaded.complete();
    this.pairedWithRepresentative.complete();
    this.memberRecovered.complete();
    this.memberDeleted.complete();
    this.membersBulkUpdated.complete();
  }
}
