import { Injectable, type OnDestroy } from '@angular/core';
import { Subject } from 'rxjs';
import type { Member } from './records/member';
import type { MemberHealthCheckup } from './records/member-health-checkup';
import type { MemberRepresentative } from './records/member-representative';

/** Tells open lists what happens to members; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class MembersActionsService implements OnDestroy {
  /** Members have changed what is known about them. */
  readonly memberUpdated = new Subject<{ id: number }>();
  readonly internalNoteUpdated = new Subject<Pick<Member, 'id' | 'internal_note'>>();
  readonly healthCheckupUploaded = new Subject<MemberHealthCheckup>();
  readonly pairedWithRepresentative = new Subject<MemberRepresentative>();
  readonly memberRecovered = new Subject<{ id: number }>();
  readonly memberDeleted = new Subject<{ id: number }>();
  readonly membersBulkUpdated = new Subject<{ ids: readonly number[] }>();

  ngOnDestroy(): void {
    this.memberUpdated.complete();
    this.internalNoteUpdated.complete();
    this.healthCheckupUploaded.complete();
    this.pairedWithRepresentative.complete();
    this.memberRecovered.complete();
    this.memberDeleted.complete();
    this.membersBulkUpdated.complete();
  }
}
