import { type Observable, map, switchMap, take } from 'rxjs';
import { readByPost } from '@core/http/is-change';
import { isPlainRecord } from '@core/lib/is-plain-record';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { FilterItemJson } from '@core/query/data-grid-filter-item';
import { BaseApiService } from './base-api.service';
import { type RequestConfiguration, coerceRequestOptions } from './request-options';

type Reader = (value: unknown) => unknown;
type Readers = Readonly<Record<string, Reader>>;

export interface AggregationRecord {
  filter: DataGridFilter;
  search?: string | null;
  /** Readers of the group values, by group key. */
  group_by?: Readers;
  deleted?: unknown;
  /** By property, the readers of the results by aggregation type; see `AGGREGATION_TRANSFORMS`. */
  items?: Readonly<Record<string, Readers>>;
}

export type AggregationQuery = Readonly<Record<string, AggregationRecord>>;

type Read<R extends Readers | undefined> = R extends Readers
  ? { [K in keyof R]: ReturnType<R[K]> }
  : Record<string, never>;

export interface AggregationRow<R extends AggregationRecord = AggregationRecord> {
  count: number;
  group: Read<R['group_by']>;
  items: R['items'] extends Readonly<Record<string, Readers>>
    ? { [P in keyof R['items']]: Read<R['items'][P]> }
    : Record<string, never>;
}

export type AggregationResult<Q extends AggregationQuery> = { [N in keyof Q]?: AggregationRow<Q[N]>[] };

export interface AggregationRequest {
  name: string;
  filters: FilterItemJson[];
  search: string | null;
  group_by: string[];
  deleted?: unknown;
  items: { property: string; types: string[] }[];
}

/** Counts, sums and other aggregates, several in one request. */
export abstract class AggregationApiService extends BaseApiService {
  getAggregations<Q extends AggregationQuery>(
    query: Q,
    request?: RequestConfiguration,
  ): Observable<AggregationResult<Q>> {
    const { httpOptions } = coerceRequestOptions(request);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) =>
        this.httpClient.post(url, this.transformQueryToRequestBody(query), { ...httpOptions, context: readByPost() }),
      ),
      map((answer) => this.transformResponseToQueryResult(answer, query)),
    );
  }

  transformQueryToRequestBody(query: AggregationQuery): { aggregations: AggregationRequest[] } {
    return {
      aggregations: Object.entries(query).map(([name, record]) =>
        this.transformSingleAggregationQueryRecordToRequestBody(name, record),
      ),
    };
  }

  transformSingleAggregationQueryRecordToRequestBody(name: string, record: AggregationRecord): AggregationRequest {
    return {
      name,
      filters: record.filter.getInJSON(),
      search: record.search ?? null,
      group_by: Object.keys(record.group_by ?? {}),
      ...(record.deleted !== undefined && { deleted: record.deleted }),
      items: Object.entries(record.items ?? {}).map(([property, types]) => ({ property, types: Object.keys(types) })),
    };
  }

  transformResponseToQueryResult<Q extends AggregationQuery>(answer: unknown, query: Q): AggregationResult<Q> {
    const data = (answer as { data?: Record<string, unknown> } | null)?.data ?? {};
    const results = Object.entries(data)
      .filter(([name, rows]) => name in query && Array.isArray(rows))
      .map(([name, rows]) => [name, (rows as unknown[]).filter(isPlainRecord).map((row) => readRow(row, query[name]))]);
    return Object.fromEntries(results) as AggregationResult<Q>;
  }
}

function readRow(row: Record<string, unknown>, { group_by = {}, items = {} }: AggregationRecord): unknown {
  const properties = Object.entries(isPlainRecord(row['items']) ? row['items'] : {});
  return {
    count: row['count'],
    group: readValues(row['group'], group_by),
    items: Object.fromEntries(
      properties.map(([property, types]) => [property, readValues(types, items[property] ?? {})]),
    ),
  };
}

/** What the query didn't ask for has no reader and is skipped. */
function readValues(values: unknown, readers: Readers): Record<string, unknown> {
  const known = Object.entries(isPlainRecord(values) ? values : {}).filter(([name]) => name in readers);
  return Object.fromEntries(known.map(([name, value]) => [name, readers[name](value)]));
}
