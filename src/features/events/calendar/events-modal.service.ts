import { Injectable, Injector, NgModule, inject } from '@angular/core';
import { type Observable, defer, from, map, switchMap, take, tap } from 'rxjs';
import { type DrawerHandle, DrawerService } from '@core/platform/drawer.service';
import type { Team } from '@features/teams/records/team';
import type { CalendarDay } from './calendar-day';

export interface DailyEventsListOptions {
  calendarDay: CalendarDay;
  teamData?: Team | null;
  /** Plans an event on the day, once the sheet is gone. */
  createEvent: () => void;
}

@Injectable()
export class EventsModalService {
  private readonly drawers = inject(DrawerService);
  private readonly injector = inject(Injector);

  /** All events of a day, in a sheet. */
  openDailyEventsList({ calendarDay, teamData, createEvent }: DailyEventsListOptions): Observable<void> {
    let sheet: DrawerHandle | undefined;
    const close = (): void => sheet?.close();
    const closeAndCreate = (): void => {
      sheet?.afterClose$.pipe(take(1)).subscribe(createEvent);
      close();
    };
    return defer(() => from(import('./daily-events-list-modal-content.component'))).pipe(
      switchMap(({ DailyEventsListModalContentComponent: component }) =>
        this.drawers.create$({
          content: { component, componentParams: { calendarDay, teamData, close, createEvent: closeAndCreate } },
          injector: this.injector,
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
