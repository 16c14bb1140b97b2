import { Directive, ElementRef, LOCALE_ID, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { addMonths } from 'date-fns/addMonths';
import { endOfMonth } from 'date-fns/endOfMonth';
import { isEqual } from 'date-fns/isEqual';
import { max } from 'date-fns/max';
import { min } from 'date-fns/min';
import { startOfMonth } from 'date-fns/startOfMonth';
import { startOfToday } from 'date-fns/startOfToday';
import { type Observable, filter, map, merge, mergeMap, startWith, switchMap, tap } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { changeRecord } from '@core/entity/change-record';
import { byId } from '@core/lib/by-id';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenIdle$ } from '@core/lib/when-idle';
import { appReturns, returnsTo } from '@core/platform/app-returns';
import { NewDayService } from '@core/platform/new-day.service';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { DateRange } from '@core/values/date-range';
import { activeMemberId } from '@features/members/active-member-id';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { EventsApiService } from '../api/events-api.service';
import { type EventChange, EventsActionsService } from '../events-actions.service';
import { newsOfEvents } from '../news-of-events';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';
import { MonthChangeDirection } from '../records/month-change-direction';
import { MyEventAttendanceState } from '../records/my-event-attendance-state';
import { attendanceNews } from '../row/follow-event';
import type { EventDetailUrl } from './calendar-event';
import { monthQuery } from './month-query';
import { weekStartOf } from './week-start-of';

export interface MyEventAttendanceStateDisplayConfiguration {
  /** The relation that brings the state. */
  relationName: string;
  getMyEventAttendanceState: (event: Event) => MyEventAttendanceState | null | undefined;
}

/** The events of one month, and the way to others. How they look is up to the overviews. */
@Directive()
export abstract class EventsOverviewBaseComponent {
  protected readonly eventsApi = inject(EventsApiService);
  private readonly actions = inject(EventsActionsService);
  private readonly memberId = activeMemberId();
  private readonly weekStartsOn = weekStartOf(inject(LOCALE_ID));

  readonly filter = input<DataGridFilter | null>();
  /** Nothing loads before there is one, and another one loads anew: the id of the acting member. */
  readonly reloadId = input<unknown>();
  readonly myEventAttendanceStateDisplayConfiguration = input<MyEventAttendanceStateDisplayConfiguration | null>();
  /** How far back and ahead the member may go. The current month is always within reach. */
  readonly pagingRange = input<DateRange | null>();
  /** Shows the month of this day. */
  readonly fitToDate = input<Date | null>();
  readonly eventDetailUrl = input<EventDetailUrl | null>();
  /** Something is attached below: the lower corners stay square. */
  readonly containsIcalButton = input(false);

  protected readonly today = toSignal(
    inject(NewDayService).newDay$.pipe(
      startWith(null),
      map(() => new Date()),
    ),
    { requireSync: true },
  );
  /** The day on which the user came to the app, or came back to it. */
  private readonly visitDay = toSignal(
    appReturns().pipe(
      startWith(null),
      map(() => startOfToday()),
    ),
    { requireSync: true, equal: isEqual },
  );
  /** Begins anew for whoever comes back on another day. Whoever looks through the months at midnight goes on doing so. */
  protected readonly calendarDate = linkedSignal(() => startOfMonth(this.fitToDate() ?? this.visitDay()));
  protected readonly month = computed(() => this.calendarDate().getMonth());
  protected readonly year = computed(() => this.calendarDate().getFullYear());

  protected readonly canGoPrev = computed(() => {
    const range = this.pagingRange();
    return !range || (!!range.from && this.calendarDate() > min([range.from, endOfMonth(this.today())]));
  });

  protected readonly canGoNext = computed(() => {
    const range = this.pagingRange();
    return !range || (!!range.to && this.calendarDate() < max([range.to, startOfMonth(this.today())]));
  });

  protected readonly loaded = keepLoaded({
    params: computed(() => {
      const filter = this.filter();
      return filter && this.reloadId() ? { options: this.optionsOf(filter), member: this.reloadId() } : undefined;
    }),
    load: (request, { options }) => this.read({ ...request, options }).pipe(tap((events) => this.prepareNames(events))),
    // Another month may come where this one doesn't.
    standsAlone: true,
    announced$: merge(
      this.actions.listsChanged$,
      newsOfEvents(),
      returnsTo(inject<ElementRef<Element>>(ElementRef).nativeElement),
    ),
  });

  /** A month that is there stays usable while it is brought up to date. */
  protected readonly isLoading = computed(() => this.loaded.isLoading() && this.loaded.value() === undefined);

  protected readonly events = computed(() => this.loaded.value() ?? []);

  protected readonly eventDetailOpacityFn = computed(() => {
    const stateOf = this.myEventAttendanceStateDisplayConfiguration()?.getMyEventAttendanceState;
    return (event: Event) => (event.is_archived || stateOf?.(event)?.display === 1 ? 0.5 : 1);
  });

  protected readonly eventDetailIsOutlinedFn = computed(() => {
    const stateOf = this.myEventAttendanceStateDisplayConfiguration()?.getMyEventAttendanceState;
    return (event: Event) => stateOf?.(event)?.display === 2;
  });

  constructor() {
    // Whoever opens a day again finds there what they have just done, however slow the line.
    merge(
      this.actions.eventsUpdated,
      this.actions.singleEventAttendanceUpdated.pipe(
        filter(({ member_id }) => member_id === this.memberId()),
        map((saved) => [{ id: Number(saved.event_id), ...answeredWith(saved) }]),
      ),
      this.actions.sheetChanged$.pipe(
        filter((eventId) => this.events().some(({ id }) => id === eventId)),
        mergeMap((eventId) => attendanceNews(this.eventsApi, eventId)),
        map((news) => [news]),
      ),
    )
      .pipe(takeUntilDestroyed())
      .subscribe((changes: readonly EventChange[]) => {
        const changesById = byId(changes);
        this.loaded.update((events) =>
          events.map((event) => {
            const change = changesById.get(event.id);
            return change ? changeRecord(event, change) : event;
          }),
        );
      });
    this.actions.eventsDeleted.pipe(takeUntilDestroyed()).subscribe((deleted) => {
      const deletedById = byId(deleted);
      this.loaded.update((events) => events.filter(({ id }) => !deletedById.has(id)));
    });
  }

  protected monthChangeHandler(direction: MonthChangeDirection): void {
    if (direction === MonthChangeDirection.thisMonth) this.calendarDate.set(startOfMonth(this.today()));
    else this.calendarDate.update((date) => addMonths(date, direction === MonthChangeDirection.next ? 1 : -1));
  }

  /** The names of places and teams are no reason to wait for the month. */
  protected read(request: RequestOptions): Observable<Event[]> {
    return this.eventsApi.getAllUnnamed(request);
  }

  /** Before somebody opens a day. */
  private prepareNames(events: readonly Event[]): void {
    whenIdle$.pipe(switchMap(() => this.eventsApi.namesOf(events))).subscribe();
  }

  private optionsOf(filter: DataGridFilter): DataGridOptions {
    return monthQuery({
      month: this.calendarDate(),
      weekStartsOn: this.weekStartsOn,
      filter,
      stateRelation: this.myEventAttendanceStateDisplayConfiguration()?.relationName,
    });
  }
}

/** How the gateway will draw the event: it waits for no answer any more, and fades when the member doesn't come. */
function answeredWith(saved: EventAttendance): Partial<Event> {
  const state = new MyEventAttendanceState({ display: saved.is_attending === false ? 1 : 0 });
  return { my_attendance: changeRecord(saved, { event: null }), my_overview_state: state, my_team_state: state };
}
