import { type Signal, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, mergeMap, scan } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { type EventNames, EventsApiService, type NamesOfEvents } from '../api/events-api.service';
import type { Event } from '../records/event';

/**
 * The names of places and teams, for events that were read without them: an event can be seen and answered before. Null
 * while they are on their way. To be called where `inject` works.
 */
export function followNames(events: () => readonly Event[] | undefined): (event: Event) => EventNames | null {
  const eventsApi = inject(EventsApiService);
  const names: Signal<NamesOfEvents | undefined> = toSignal(
    toObservable(computed(events)).pipe(
      filter((shown) => !!shown?.length),
      mergeMap((shown) => eventsApi.namesOf(shown ?? [])),
      scan((known, latest): NamesOfEvents => new Map([...known, ...latest])),
    ),
  );
  return ({ id }) => names()?.get(id) ?? null;
}

/** An event that has just been moved is on its way to another name. */
export function withNames(event: Event, names: EventNames | null | undefined): Event {
  if (!names) return event;
  const { related_place, related_teams } = names;
  return changeRecord(event, {
    related_place: event.related_place ?? (related_place?.id === event.place_id ? related_place : undefined),
    related_teams: event.related_teams ?? related_teams,
  });
}
