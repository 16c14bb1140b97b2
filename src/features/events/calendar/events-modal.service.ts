import { Injectable, Injector, NgModule, inject } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { type Observable, ReplaySubject, defer, filter, from, map, switchMap, take, takeUntil, tap } from 'rxjs';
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
  private readonly router = inject(Router);

  /** All events of a day, in a sheet. Whoever goes on leaves it behind, also before it stands. */
  openDailyEventsList({ calendarDay, teamData, createEvent }: DailyEventsListOptions): Observable<void> {
    const sheet$ = new ReplaySubject<DrawerHandle>(1);
    const closed$ = sheet$.pipe(
      switchMap(({ afterClose$ }) => afterClose$),
      take(1),
    );
    const goesOn$ = this.router.events.pipe(
      filter((event) => event instanceof NavigationStart || event instanceof NavigationEnd),
      takeUntil(closed$),
      take(1),
    );
    const close = (): void => void sheet$.subscribe((sheet) => sheet.close());
    const closeAndCreate = (): void => {
      closed$.subscribe(createEvent);
      close();
    };
    goesOn$.subscribe(close);
    return defer(() => from(import('./daily-events-list-modal-content.component'))).pipe(
      takeUntil(goesOn$),
      switchMap(({ DailyEventsListModalContentComponent: component }) =>
        this.drawers.create$({
          content: { component, componentParams: { calendarDay, teamData, createEvent: closeAndCreate } },
          injector: this.injector,
          breakpoints: [0, 0.4, 1],
          initialBreakpoint: 0.4,
        }),
      ),
      tap((sheet) => sheet$.next(sheet)),
      map(() => undefined),
    );
  }
}

@NgModule({ providers: [EventsModalService] })
export class EventsModalModule {}
