import { Injectable, type OnDestroy } from '@angular/core';
import { type Observable, Subject, merge } from 'rxjs';
import type { EventCancellationType } from './records/event-cancellation-type';

/** Tells open lists what happens to the reasons for cancellations; nothing is repeated to late listeners. */
@Injectable({ providedIn: 'root' })
export class EventCancellationTypesActionsService implements OnDestroy {
  readonly eventCancellationTypeCreated = new Subject<EventCancellationType>();
  readonly eventCancellationTypeUpdated = new Subject<EventCancellationType>();
  readonly eventCancellationTypeDeleted = new Subject<EventCancellationType>();
  readonly eventCancellationTypeChangedOrder = new Subject<void>();
  readonly allEventCancellationTypesActions$: Observable<EventCancellationType | void> = merge(
    this.eventCancellationTypeCreated,
    this.eventCancellationTypeUpdated,
    this.eventCancellationTypeDeleted,
    this.eventCancellationTypeChangedOrder,
  );

  ngOnDestroy(): void {
    this.eventCancellationTypeCreated.complete();
    this.eventCancellationTypeUpdated.complete();
    this.eventCancellationTypeDeleted.complete();
    this.eventCancellationTypeChangedOrder.complete();
  }
}
