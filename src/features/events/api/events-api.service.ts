import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, forkJoin, map, of, switchMap, take, tap, throwError } from 'rxjs';
import type { ApiId } from '@core/api/base-api.service';
import { ReadApiService } from '@core/api/read-api.service';
import { type HttpOptions, type RequestOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { byId } from '@core/lib/by-id';
import { formatWireDateTime } from '@core/lib/format-wire-date';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PlacesApiService } from '@features/places/api/places-api.service';
import type { Place } from '@features/places/records/place';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import type { Team } from '@features/teams/records/team';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { Event } from '../records/event';
import { EventAttendance } from '../records/event-attendance';
import { EventRelation } from '../records/event-relation';
import { EventTypesApiService } from './event-types-api.service';
import { withPaymentGroupIds } from './with-payment-group-ids';

/** Known to the app already; asking for them with every event would cost more than joining them here. */
const JOINED_RELATIONS: readonly string[] = [EventRelation.event_type, EventRelation.related_place];

/** Where an event takes place, and for which teams. */
export type EventNames = Pick<Event, 'related_place' | 'related_team_ids' | 'related_teams'>;

export type NamesOfEvents = ReadonlyMap<number, EventNames>;

const KEPT_FOR = 60_000;

/** Events as members see them, and the sheets of who comes. Lists, single events and sheets share one cache. */
@Injectable()
export class EventsApiService extends ReadApiService<Event> {
  static readonly endpoint = 'events';

  readonly endpoint = EventsApiService.endpoint;
  readonly model = Event;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = KEPT_FOR;

  private readonly eventTypes = inject(EventTypesApiService);
  private readonly places = inject(PlacesApiService);
  private readonly teams = inject(GeneralTeamsApiService);
  private readonly permissions = inject(GlobalPermissionsService);

  override getSingle(id: ApiId, requestOptions?: RequestOptions): Observable<Event> {
    return this.getSingleUnnamed(id, requestOptions).pipe(
      switchMapToEnd((event) => this.joinNames([event], requestOptions).pipe(map(() => event))),
    );
  }

  override getAll(requestOptions?: RequestOptions): Observable<Event[]> {
    return this.getAllUnnamed(requestOptions).pipe(switchMapToEnd((events) => this.joinNames(events, requestOptions)));
  }

  override getAllWithMeta(requestOptions?: RequestOptions): Observable<PagedResponse<Event>> {
    return this.getAllWithMetaUnnamed(requestOptions).pipe(
      switchMapToEnd((page) => this.joinNames(page.data, requestOptions).pipe(map(() => page))),
    );
  }

  /** Without the names of places and teams, which `namesOf` brings: an event can be answered before. */
  getSingleUnnamed(id: ApiId, requestOptions?: RequestOptions): Observable<Event> {
    return super
      .getSingle(id, withPaymentGroupIds(requestOptions, JOINED_RELATIONS))
      .pipe(switchMapToEnd((event) => this.joinTypes([event]).pipe(map(() => event))));
  }

  getAllUnnamed(requestOptions?: RequestOptions): Observable<Event[]> {
    return super
      .getAll(withPaymentGroupIds(requestOptions, JOINED_RELATIONS))
      .pipe(switchMapToEnd((events) => this.joinTypes(events)));
  }

  getAllWithMetaUnnamed(requestOptions?: RequestOptions): Observable<PagedResponse<Event>> {
    return super
      .getAllWithMeta(withPaymentGroupIds(requestOptions, JOINED_RELATIONS))
      .pipe(switchMapToEnd((page) => this.joinTypes(page.data).pipe(map(() => page))));
  }

  override askAhead(requestOptions: RequestOptions): void {
    super.askAhead(withPaymentGroupIds(requestOptions, JOINED_RELATIONS));
  }

  /** By the ids of the events, for those that were read without. */
  namesOf(events: readonly Event[]): Observable<NamesOfEvents> {
    return this.loadNames(events, { isPatient: true });
  }

  /** The related events of an event, as the gateway sends them. */
  getEventChildren(eventId: number, requestOptions?: RequestOptions): Observable<Event[]> {
    return this.readBelow(`${eventId}/children`, withPaymentGroupIds(requestOptions)).pipe(this.toArrayOf(Event));
  }

  getAttendances({ id }: Event, requestOptions?: RequestOptions): Observable<EventAttendance[]> {
    return this.readBelow(`${id}/attendances`, requestOptions).pipe(this.toArrayOf(EventAttendance));
  }

  getAttendancesWithMeta({ id }: Event, requestOptions?: RequestOptions): Observable<PagedResponse<EventAttendance>> {
    return this.readBelow(`${id}/attendances`, requestOptions).pipe(
      switchMap((answer) =>
        of(answer).pipe(
          this.toArrayOf(EventAttendance),
          map((data) => ({ meta: answer?.meta ?? emptyPagedResponse.meta, data })),
        ),
      ),
    );
  }

  createSingleAttendance({ id }: Event, attendance: EventAttendance): Observable<EventAttendance> {
    return this.change(id, '/attendances', (url) => this.httpClient.post(url, attendance.inCreateFormat)).pipe(
      map((answer) => new EventAttendance(answer)),
    );
  }

  /** Saves a whole sheet. With the lock members can no longer answer. */
  updateAttendances(
    { id }: Event,
    attendances: readonly EventAttendance[],
    { lockAttendance }: { lockAttendance?: boolean } = {},
  ): Observable<EventAttendance[]> {
    const body = {
      event_attendances: attendances.map((attendance) => attendance.inUpdateFormat),
      ...(lockAttendance !== undefined && { lock_attendance: lockAttendance }),
    };
    return this.change(id, '/attendances', (url) => this.httpClient.patch<PagedResponse>(url, body)).pipe(
      this.toArrayOf(EventAttendance),
    );
  }

  updateSingleAttendance({ id }: Event, attendance: EventAttendance): Observable<EventAttendance> {
    return this.change(id, `/attendances/${attendance.member_id}`, (url) =>
      this.httpClient.patch(url, attendance.inUpdateFormat),
    ).pipe(map((answer) => new EventAttendance(answer)));
  }

  deleteEventAttendance(eventId: number, { member_id }: EventAttendance): Observable<unknown> {
    return this.change(eventId, `/attendances/${member_id}`, (url) => this.httpClient.delete(url));
  }

  updateSingleEvent(event: Event): Observable<Event> {
    return this.patchEvent(event, event.inUpdateFormat);
  }

  /** Closes the answers to an event now, or opens them again. */
  stateEventAttendance(event: Event, { closes = true, skipsToast = true } = {}): Observable<Event> {
    const headers = skipsToast ? ignoreInterceptorsHeaders([SkipInterceptorHeader.statusCode]) : undefined;
    return this.patchEvent(event, { enrollment_range_to: closes ? formatWireDateTime(new Date()) : null }, { headers });
  }

  private patchEvent({ id }: Event, body: unknown, httpOptions?: HttpOptions): Observable<Event> {
    return this.change(id, '', (url) => this.httpClient.patch(url, body, httpOptions)).pipe(
      map((answer) => new Event(answer)),
    );
  }

  private readBelow(path: string, requestOptions?: RequestOptions): Observable<PagedResponse | null> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(path).pipe(
      switchMapToEnd((url) => this.get<PagedResponse | null>(url, httpOptions, KEPT_FOR)),
    );
  }

  private change<R>(id: number, path: string, send: (url: string) => Observable<R>): Observable<R> {
    return this.buildUrl(`${id}${path}`).pipe(
      take(1),
      switchMap(send),
      tap(() => this.clearCache()),
    );
  }

  /** Completes the events themselves. */
  private joinNames(events: Event[], requestOptions?: RequestOptions): Observable<Event[]> {
    if (!events.length) return of(events);
    const { configuration } = this.coerceRequestOptions(requestOptions);
    const needs = (relation: string): boolean => !!configuration.options?.withRelations?.includes(relation);
    return this.loadNames(events, { needs }).pipe(
      map((names) => events.map((event) => Object.assign(event, names.get(event.id)))),
    );
  }

  private joinTypes(events: Event[]): Observable<Event[]> {
    if (!events.length) return of(events);
    return this.eventTypes.getAll().pipe(
      take(1),
      // Types that are lost can be asked for again: trainings need them to be answered. Refused, they take no event along.
      catchError((error: unknown) => (isWithoutAnswer(error) ? throwError(() => error) : of([]))),
      map((eventTypes) => {
        const typesById = byId(eventTypes);
        for (const event of events) if (event.event_type_id) event.event_type = typesById.get(event.event_type_id);
        return events;
      }),
    );
  }

  private loadNames(
    events: readonly Event[],
    { needs = () => true, isPatient = false }: { needs?: (relation: string) => boolean; isPatient?: boolean } = {},
  ): Observable<NamesOfEvents> {
    const load = <T>(relation: string, records$: Observable<T[]>): Observable<T[]> => {
      if (!needs(relation)) return of([]);
      if (!isPatient) return records$.pipe(orGoOnWith([]));
      return records$.pipe(
        retryWithoutAnswer(),
        catchError(() => of([])),
        defaultIfEmpty([]),
      );
    };
    return forkJoin([
      load(EventRelation.related_place, this.loadPlaces(events)),
      load(EventRelation.related_team_ids, this.loadTeams(events)),
    ]).pipe(
      map(([places, teams]) => {
        const [placesById, teamsById] = [byId(places), byId(teams)];
        const namesOf = (event: Event): EventNames => ({
          ...(event.place_id ? { related_place: placesById.get(event.place_id) } : {}),
          ...(teams.length ? teamsOf(event, teamsById) : {}),
        });
        return new Map(events.map((event) => [event.id, namesOf(event)]));
      }),
    );
  }

  private loadPlaces(events: readonly Event[]): Observable<Place[]> {
    const ids = distinct(events.map(({ place_id }) => place_id)).filter((id) => typeof id === 'number');
    return this.permissions
      .canActiveMember$({ objectReferenceType: REFERENCE_TYPE.place, permissionType: 'access' })
      .pipe(
        take(1),
        switchMap((canAccess) => (canAccess && ids.length ? this.places.getByIds$(ids).pipe(take(1)) : of([]))),
      );
  }

  private loadTeams(events: readonly Event[]): Observable<Team[]> {
    const seasons = distinct(events.map(({ season_id }) => season_id ?? AdditionalSeasonChoice.noSeason));
    return forkJoin(seasons.map((season) => this.teams.getAllByTargetSeason(season, QUIET_REQUEST).pipe(take(1)))).pipe(
      map((lists) => lists.flat()),
    );
  }
}

/** Only those that the member may see. */
function teamsOf(event: Event, teams: ReadonlyMap<unknown, Team>): EventNames {
  const related_teams = (event.related_team_ids ?? []).map((id) => teams.get(id)).filter((team) => team !== undefined);
  return { related_teams, related_team_ids: related_teams.map(({ id }) => id) };
}

function distinct<T>(values: readonly T[]): T[] {
  return [...new Set(values)];
}
