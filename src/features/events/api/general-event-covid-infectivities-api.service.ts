import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService, dataOf } from '@core/api/base-api.service';
import { loadByIdsInChunks } from '@core/api/load-by-ids-in-chunks';
import type { PagedResponse } from '@core/query/paged-response';
import { CovidInfectivity } from '@features/members/records/covid-infectivity';

interface InfectivityRow {
  event_id: number;
  member_id: number;
  covid_infectivity?: unknown;
}

/** By the event's id, then by the member's. */
export type EventCovidInfectivities = ReadonlyMap<number, ReadonlyMap<number, CovidInfectivity | null>>;

@Injectable()
export class GeneralEventCovidInfectivitiesApiService extends BaseApiService {
  readonly endpoint = 'event-covid-infectivities';

  getEventCovidInfectivities(
    eventIds: readonly number[],
    memberIds: readonly number[],
  ): Observable<EventCovidInfectivities> {
    return loadByIdsInChunks({
      ids: memberIds,
      dataLoader: ({ parameters: params }) =>
        this.buildUrl().pipe(
          take(1),
          switchMap((url) => this.httpClient.post<PagedResponse>(url, { event_ids: eventIds }, { params })),
          map((answer) => dataOf(answer) as InfectivityRow[]),
        ),
    }).pipe(map(groupByEventAndMember));
  }
}

function groupByEventAndMember(rows: readonly InfectivityRow[]): EventCovidInfectivities {
  const events = new Map<number, Map<number, CovidInfectivity | null>>();
  for (const { event_id, member_id, covid_infectivity } of rows) {
    const members = events.get(event_id) ?? new Map<number, CovidInfectivity | null>();
    events.set(event_id, members);
    if (!members.has(member_id)) {
      members.set(member_id, covid_infectivity ? new CovidInfectivity(covid_infectivity) : null);
    }
  }
  return events;
}
