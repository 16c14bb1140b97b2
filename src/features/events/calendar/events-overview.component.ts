import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { oneFrameLater } from '@core/lib/one-frame-later';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { IconComponent } from '@kit/icon/icon.component';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SpinnerContainerComponent } from '@kit/spinner-container/spinner-container.component';
import type { Team } from '@features/teams/records/team';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { EventsApiModule } from '../api/events-api.module';
import { EventModalFormsModule } from '../planning/event-modal-forms.module';
import { EventModalFormsService } from '../planning/event-modal-forms.service';
import { NewEventActionComponent } from '../planning/new-event-action.component';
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
    EventModalFormsModule,
    EventsApiModule,
    EventsModalModule,
    IconComponent,
    LoadedComponent,
    MonthSwipeDirective,
    NewEventActionComponent,
    SpinnerContainerComponent,
  ],
  template: `
    <qor-spinner-container [isLoading]="isLoading()">
      <div
        class="month"
        [canGoNext]="canGoNext()"
        [canGoPrev]="canGoPrev()"
        [qorMonthSwipe]="!isLoading()"
        (isSwiping)="isSwiping.emit($event)"
        (monthChange)="monthChangeHandler($event)"
      >
        <qor-event-calendar-header
          [calendarDate]="calendarDate()"
          [canGoNext]="canGoNext()"
          [canGoPrev]="canGoPrev()"
          [today]="today()"
          (monthChange)="monthChangeHandler($event)"
        />
        @if (hasHeader()) {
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
        }
      </div>
    </qor-spinner-container>
    @if (hasHeader()) {
      <qor-new-event-action (newEvent)="openCreateEventForm()" />
    }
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

    /* The foot of the same card. */
    qor-new-event-action {
      --theme-card-shadow: none;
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
  private readonly modalForms = inject(EventModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly canCreateEvent = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.event,
      policyType: 'create',
    }),
  );

  /** Whose calendar it is; none for the member's own. */
  readonly teamData = input<Team | null>();

  readonly isSwiping = output<boolean>();

  /** The days follow the header of the month. */
  protected readonly hasHeader = oneFrameLater(() => true);

  /** An empty day is worth a look only to those who can fill it. Before the month is there, nobody knows which are empty. */
  protected openDay(calendarDay: CalendarDay): void {
    const { date, events } = calendarDay;
    if (!this.loaded.value()) return;
    if (!events.length && !this.canCreateEvent()) return;
    this.modals
      .openDailyEventsList({
        calendarDay,
        teamData: this.teamData(),
        createEvent: () => this.openCreateEventForm(date),
      })
      .subscribe();
  }

  protected openCreateEventForm(defaultDate?: Date): void {
    this.modalForms
      .openCreateEventForm({ teamData: this.teamData(), defaultDate, presentingElement: this.outlet?.nativeEl })
      .subscribe();
  }
}
