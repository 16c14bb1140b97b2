import { Injectable, Injector, NgModule, inject } from '@angular/core';
import { type Observable, ReplaySubject, defer, from, map, switchMap, take, takeUntil, tap } from 'rxjs';
import { type DrawerHandle, DrawerService } from '@core/platform/drawer.service';
import type { Team } from '@features/teams/records/team';
import { nextPage } from '../next-page';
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
  private readonly nextPage$ = nextPage();

  /** All events of a day, in a sheet. Whoever goes on leaves it behind, also before it stands. */
  openDailyEventsList({ calendarDay, teamData, createEvent }: DailyEventsListOptions): Observable<void> {
    const sheet$ = new ReplaySubject<DrawerHandle>(1);
    const closed$ = sheet$.pipe(
      switchMap(({ afterClose$ }) => afterClose$),
      take(1),
    );
    const close = (): void => void sheet$.subscribe((sheet) => sheet.close());
    const closeAndCreate = (): void => {
      closed$.subscribe(createEvent);
      close();
    };
    this.nextPage$.pipe(takeUntil(closed$)).subscribe(close);
    return defer(() => from(import('./daily-events-list-modal-content.component'))).pipe(
      takeUntil(this.nextPage$),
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
