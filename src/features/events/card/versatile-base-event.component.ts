import { ChangeDetectorRef, Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { filter, map, merge } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DrawersService } from '@kit/drawers/drawers.service';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import { withStatement } from '../attendance/with-statement';
import type { EventDetailUrl } from '../calendar/calendar-event';
import { type EventChange, EventsActionsService } from '../events-actions.service';
import { EVENT_REFERENCE_TYPE, type Event } from '../records/event';

/** What every look of a single event has in common. */
@Component({ selector: 'qor-versatile-base-event', template: '' })
export abstract class VersatileBaseEventComponent extends BaseVersatileComponent {
  private readonly actions = inject(EventsActionsService);
  private readonly drawers = inject(DrawersService, { optional: true });
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly untilDestroyed = takeUntilDestroyed<Event>();

  @Input() event?: Event | null;
  @Input() eventDetailUrl?: EventDetailUrl | string | null;
  @Input() eventDetailClickActionFn?: ((event: Event) => void) | null;
  @Input() showColored = false;
  @Input() showTransparent = false;
  @Input() showDrawers = true;
  @Input() showMyCovidInfectivityText = false;
  @Input() size: 'default' | 'large' = 'default';

  /** The event, once something about it has changed elsewhere. */
  @Output() readonly eventChange = new EventEmitter<Event>();

  /** Only the look does this, or every change would come twice. */
  protected observeExternalEventChanges(): void {
    const deleted$ = this.actions.eventsDeleted.pipe(
      map((events) => events.map(({ id }): EventChange => ({ id, deleted_at: new Date() }))),
    );
    const changed$ = merge(this.actions.eventsUpdated, deleted$).pipe(
      map((changes) => {
        const change = changes.find(({ id }) => id === this.event?.id);
        return change && this.event ? changeRecord(this.event, change) : null;
      }),
    );
    const stated$ = this.actions.eventAttendanceStated.pipe(map((statement) => withStatement(this.event, statement)));
    merge(changed$, stated$)
      .pipe(
        filter((event) => !!event),
        this.untilDestroyed,
      )
      .subscribe((event) => {
        this.event = event;
        this.eventChange.emit(event);
        this.changeDetector.detectChanges();
      });
  }

  protected openEventDrawer(): void {
    if (this.showDrawers && this.event) this.drawers?.openDrawer(EVENT_REFERENCE_TYPE, { itemId: this.event.id });
  }
}
