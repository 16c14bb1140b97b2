import { Component, inject, input, output } from '@angular/core';
import { IconComponent } from '@kit/icon/icon.component';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SpinnerContainerComponent } from '@kit/spinner-container/spinner-container.component';
import type { Team } from '@features/teams/records/team';
import { EventsApiModule } from '../api/events-api.module';
import type { CalendarDay } from './calendar-day';
import { EventCalendarHeaderComponent } from './event-calendar-header.component';
import { EventCalendarComponent } from './event-calendar.component';
import { EventsModalModule, EventsModalService } from './events-modal.service';
import { EventsOverviewBaseComponent } from './events-overview-base.component';
import { MonthSwipeDirective } from './month-swipe.directive';

/** A month to swipe through; a tap on a day opens its events. */
@Component({
  selector: 'qor-events-overview',
  imports: [
    EventCalendarComponent,
    EventCalendarHeaderComponent,
    EventsApiModule,
    EventsModalModule,
    IconComponent,
    LoadedComponent,
    MonthSwipeDirective,
    SpinnerContainerComponent,
  ],
  template: `
    <qor-spinner-container [isLoading]="loaded.isLoading()">
      <div
        class="month"
        [canGoNext]="canGoNext()"
        [canGoPrev]="canGoPrev()"
        [qorMonthSwipe]="!loaded.isLoading()"
        (isSwiping)="isSwiping.emit($event)"
        (monthChange)="monthChangeHandler($event)"
      >
        <qor-event-calendar-header
          [calendarDate]="calendarDate()"
          [canGoNext]="canGoNext()"
          [canGoPrev]="canGoPrev()"
          (monthChange)="monthChangeHandler($event)"
        />
        @if (canGoPrev()) {
          <qor-icon class="previous" icon="arrow-button-down" width="20px" />
        }
        @if (canGoNext()) {
          <qor-icon class="next" icon="arrow-button-down" width="20px" />
        }
        <qor-loaded [of]="loaded">
          <span qorSkeleton></span>
          <qor-event-calendar
            [dailyEventsLimit]="2"
            [eventDetailIsOutlinedFn]="eventDetailIsOutlinedFn()"
            [eventDetailOpacityFn]="eventDetailOpacityFn()"
            [eventDetailUrl]="eventDetailUrl()"
            [events]="events()"
            [month]="month()"
            [year]="year()"
            (dayClicked)="openDay($event)"
          />
        </qor-loaded>
      </div>
    </qor-spinner-container>
  `,
  styles: `
    :host {
      display: block;
      overflow-x: clip;
      border-radius: var(--qor-radius-m);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
    }

    .month {
      position: relative;
      padding: var(--qor-space-2);
    }

    qor-event-calendar-header {
      padding-inline-start: var(--qor-space-2);
    }

    .month > qor-icon {
      position: absolute;
      top: 50%;
      opacity: 0.3;

      &.previous {
        right: 100%;
        transform: rotate(90deg);
      }

      &.next {
        left: 100%;
        transform: rotate(-90deg);
      }
    }
  `,
})
export class EventsOverviewComponent extends EventsOverviewBaseComponent {
  private readonly modals = inject(EventsModalService);

  /** Whose calendar it is; none for the member's own. */
  readonly teamData = input<Team | null>();

  readonly isSwiping = output<boolean>();

  protected openDay(calendarDay: CalendarDay): void {
    if (calendarDay.events.length) {
      this.modals.openDailyEventsList({ calendarDay, teamData: this.teamData() }).subscribe();
    }
  }
}
