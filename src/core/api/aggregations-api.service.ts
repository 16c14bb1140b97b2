import { Injectable } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import {
  AggregationApiService,
  type AggregationRecord,
  type AggregationRequest,
  type AggregationResult,
} from './aggregation-api.service';
import type { AggregationEntityName } from './aggregation-entity-name';
import type { RequestConfiguration } from './request-options';

export interface KindAggregationRecord extends AggregationRecord {
  kind: AggregationEntityName;
}

export type KindAggregationQuery = Readonly<Record<string, KindAggregationRecord>>;

/** Counts and sums of several sets of records in one request. */
@Injectable()
export class AggregationsApiService extends AggregationApiService {
  readonly endpoint = 'aggregations';

  getMultipleAggregations<Q extends KindAggregationQuery>(
    query: Q,
    request?: RequestConfiguration,
  ): Observable<AggregationResult<Q>> {
    return super.getAggregations(query, request);
  }

  override getAggregations(): Observable<never> {
    return throwError(() => new Error('Not supported, use `getMultipleAggregations method instead`'));
  }

  override transformSingleAggregationQueryRecordToRequestBody(
    name: string,
    record: KindAggregationRecord,
  ): AggregationRequest & Pick<KindAggregationRecord, 'kind'> {
    return { ...super.transformSingleAggregationQueryRecordToRequestBody(name, record), kind: record.kind };
  }
}
