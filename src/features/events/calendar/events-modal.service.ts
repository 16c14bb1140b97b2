import { Injectable, Injector, NgModule, inject } from '@angular/core';
import { type Observable, defer, from, map, switchMap, tap } from 'rxjs';
import { type DrawerHandle, DrawerService } from '@core/platform/drawer.service';
import type { Team } from '@features/teams/records/team';
import type { CalendarDay } from './calendar-day';

export interface DailyEventsListOptions {
  calendarDay: CalendarDay;
  teamData?: Team | null;
}

@Injectable()
export class EventsModalService {
  private readonly drawers = inject(DrawerService);
  private readonly injector = inject(Injector);

  /** All events of a day, in a sheet. */
  openDailyEventsList({ calendarDay, teamData }: DailyEventsListOptions): Observable<void> {
    let sheet: DrawerHandle | undefined;
    return defer(() => from(import('./daily-events-list-modal-content.component'))).pipe(
      switchMap(({ DailyEventsListModalContentComponent: component }) =>
        this.drawers.create$({
          content: { component, componentParams: { calendarDay, teamData, close: () => sheet?.close() } },
          injector: this.injector,
          subject: calendarDay.date.getTime(),
          breakpoints: [0, 0.4, 1],
          initialBreakpoint: 0.4,
        }),
      ),
      tap((handle) => (sheet = handle)),
      map(() => undefined),
    );
  }
}

@NgModule({ providers: [EventsModalService] })
export class EventsModalModule {}
