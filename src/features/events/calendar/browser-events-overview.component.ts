import { Component, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { Team } from '@features/teams/records/team';
import { CardLinkComponent } from '@kit/card-link/card-link.component';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SpinnerContainerComponent } from '@kit/spinner-container/spinner-container.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { EventsApiModule } from '../api/events-api.module';
import { EventsListComponent } from '../card/events-list.component';
import { EventModalFormsModule } from '../planning/event-modal-forms.module';
import { EventModalFormsService } from '../planning/event-modal-forms.service';
import type { Event } from '../records/event';
import type { CalendarDay } from './calendar-day';
import { EventCalendarHeaderComponent } from './event-calendar-header.component';
import { EventCalendarComponent } from './event-calendar.component';
import { EventsOverviewBaseComponent } from './events-overview-base.component';

/** A month for wide screens: as a calendar with all events, or as a list. */
@Component({
  selector: 'qor-browser-events-overview',
  imports: [
    CardLinkComponent,
    EventCalendarComponent,
    EventCalendarHeaderComponent,
    EventModalFormsModule,
    EventsApiModule,
    EventsListComponent,
    LoadedComponent,
    SpinnerContainerComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-spinner-container [isLoading]="isLoading()">
      <qor-event-calendar-header
        [calendarDate]="calendarDate()"
        [canGoNext]="canGoNext()"
        [canGoPrev]="canGoPrev()"
        [today]="today()"
        (monthChange)="monthChangeHandler($event)"
      />
      <qor-loaded [of]="loaded">
        <span qorSkeleton></span>
        @if (isListView()) {
          <qor-events-list [eventDetailUrl]="eventDetailUrl()" [events]="events()" />
        } @else {
          <qor-event-calendar
            [eventDetailIsOutlinedFn]="eventDetailIsOutlinedFn()"
            [eventDetailOpacityFn]="eventDetailOpacityFn()"
            [eventDetailUrl]="eventDetailUrl()"
            [events]="events()"
            [isCalendarDayHeaderClickable]="!!canCreateEvent()"
            [month]="month()"
            [year]="year()"
            (dayHeaderClicked)="openCreateEventForm($event)"
          />
        }
      </qor-loaded>
    </qor-spinner-container>
    @if (canCreateEvent()) {
      <qor-card-link
        icon="add-small"
        [text]="'modules.events/actions.create.val' | transloco"
        (click)="openCreateEventForm()"
      />
    }
    <qor-card-link
      [class.joined]="containsIcalButton()"
      [icon]="isListView() ? 'calendar' : 'calendar-list'"
      [text]="
        (isListView() ? 'modules.events/actions.use_calendar_view.val' : 'modules.events/actions.use_list_view.val')
          | transloco
      "
      (click)="toggleView()"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-3);
    }

    .joined {
      border-end-start-radius: 0;
      border-end-end-radius: 0;
    }
  `,
})
export class BrowserEventsOverviewComponent extends EventsOverviewBaseComponent {
  private readonly modalForms = inject(EventModalFormsService);

  readonly teamData = input<Team | null>();

  protected readonly isListView = signal(false);
  protected readonly canCreateEvent = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.event,
      policyType: 'create',
    }),
  );

  /** The list shows the names as well. */
  protected override read(request: RequestOptions): Observable<Event[]> {
    return this.eventsApi.getAll(request);
  }

  protected toggleView(): void {
    this.isListView.update((isListView) => !isListView);
  }

  protected openCreateEventForm(day?: CalendarDay): void {
    if (!this.canCreateEvent()) return;
    this.modalForms.openCreateEventForm({ teamData: this.teamData(), defaultDate: day?.date }).subscribe();
  }
}
