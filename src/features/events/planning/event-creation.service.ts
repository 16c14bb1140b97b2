import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  concatMap,
  defaultIfEmpty,
  filter,
  map,
  mergeMap,
  of,
  switchMap,
  take,
} from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { tellsFailures } from '@core/errors/tells-failures';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { sortBy } from '@core/lib/sort-by';
import { uniqueBy } from '@core/lib/unique-by';
import { ConfirmService } from '@core/platform/confirm.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  withFilter,
  withOnlyColumns,
  withPagination,
  withRelations,
  withSort,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementEventsApiService } from '../api/management-events-api.service';
import { DEFAULT_EVENT_RELATIONS } from '../records/default-event-relations';
import type { Event } from '../records/event';
import { EventFilterProperty } from '../records/event-filter-property';
import { ManagementEventActionsService } from './management-event-actions.service';

const EVENT = withRelations(DEFAULT_EVENT_RELATIONS);
const { id, name, event_type_id } = EventFilterProperty;
const NEWEST = createDataGridOptions(withOnlyColumns([id]), withSort(id, 'descend'), withPagination(1));

/** Plans events, each once: at a pitch with a bad line a month of trainings would soon stand there twice. */
@Injectable()
export class EventCreationService {
  private readonly managementEvents = inject(ManagementEventsApiService);
  private readonly actions = inject(ManagementEventActionsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly sendOnce = sendsOnce();
  private readonly tellFailure = tellsFailures();
  /** Only a later event can be the one whose answer was lost. Null while nobody could say. */
  private newestId: number | null = null;

  /** To be called when the form opens, so that nobody waits for it later. */
  prepare(): void {
    this.newestId = null;
    this.findNewestId().subscribe();
  }

  /** All events of a repetition. */
  create(event: Event): Observable<Event[]> {
    return this.findNewestId().pipe(
      switchMap((newestId) =>
        this.sendOnce('event', {
          send: (request) => this.managementEvents.create(event, { ...request, options: createDataGridOptions(EVENT) }),
          arrived$: newestId === null ? EMPTY : this.findArrived(event, newestId),
          handleCopies: (copies, kept) => this.offerToDelete(copies.filter(isCopyOf(kept)), kept),
        }),
      ),
    );
  }

  private findNewestId(): Observable<number | null> {
    if (this.newestId !== null) return of(this.newestId);
    return this.managementEvents.getAll({ ...QUIET_REQUEST, clearCacheBeforeRequest: true, options: NEWEST }).pipe(
      take(1),
      map(([newest]) => (this.newestId = newest?.id ?? 0)),
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }

  /** Two coaches may have halves of a team at the same hour, so nothing goes by itself. The one planned first stays. */
  private offerToDelete(copies: readonly Event[][], kept: Event[]): Observable<unknown> {
    if (!copies.length) return EMPTY;
    const [, ...later] = sortBy([kept, ...copies]).asc(([first]) => first.id);
    return this.confirmService
      .confirmOrDecline({
        message: 'modules.events/hints.planned_twice.title',
        description: 'modules.events/hints.planned_twice.desc',
        translationVariables: { name: kept[0].name },
        confirmMessage: 'shared/actions.delete.val',
        declineMessage: 'shared/actions.abort.val',
      })
      .pipe(
        filter((isWanted) => isWanted),
        switchMap(() => later),
        concatMap(([event]) => this.actions.deleteOnce({ event, withFutureEvents: true })),
        catchError((failure: unknown) => {
          this.tellFailure(failure);
          return EMPTY;
        }),
      );
  }

  /** Each repetition by itself. */
  private findArrived(sent: Event, newestId: number): Observable<Event[]> {
    const options = createDataGridOptions(
      withFilter(id, FilterOperator.GREATER_THAN, newestId),
      withFilter(name, FilterOperator.EQUAL, sent.name),
      withFilter(event_type_id, FilterOperator.EQUAL, sent.event_type_id),
      EVENT,
      withSort(id, 'ascend'),
      withoutPagination,
    );
    return this.managementEvents.getAll({ ...QUIET_REQUEST, clearCacheBeforeRequest: true, options }).pipe(
      take(1),
      map((events) => events.filter((event) => circumstancesOf(event) === circumstancesOf(sent))),
      mergeMap((events) =>
        uniqueBy(events, repetitionOf).map((first) =>
          events.filter((event) => repetitionOf(event) === repetitionOf(first)),
        ),
      ),
      filter((events) => events.some(({ range }) => range?.from?.getTime() === sent.range?.from?.getTime())),
    );
  }
}

/** What people would tell two repetitions apart by. */
const contentOf = (events: readonly Event[]): string =>
  JSON.stringify(events.map(({ inCreateFormat }) => inCreateFormat));

const isCopyOf =
  (kept: readonly Event[]) =>
  (events: readonly Event[]): boolean =>
    contentOf(events) === contentOf(kept);

const repetitionOf = ({ group_uuid, id: eventId }: Event): string | number => group_uuid ?? eventId;

/** Two coaches may plan a training for the same hour. */
const circumstancesOf = ({ place_id, place, is_for_club, team_ids, training_group_ids }: Event): string =>
  JSON.stringify([
    place_id,
    place,
    !!is_for_club,
    [...(team_ids ?? [])].sort(),
    [...(training_group_ids ?? [])].sort(),
  ]);
