import { HttpTestingController } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { castToString } from '@core/lib/cast-to-string';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { AGGREGATION_TRANSFORMS } from '@core/values/aggregation-transforms';
import { AggregationApiService } from './aggregation-api.service';
import { provideApiTesting } from './testing/provide-api-testing';

@Injectable()
class SumsApiService extends AggregationApiService {
  readonly endpoint = 'aggregations';
}

describe('AggregationApiService', () => {
  it('asks for what the query names and reads just that', () => {
    TestBed.configureTestingModule({ providers: [provideApiTesting(), SumsApiService] });
    const heard: unknown[] = [];
    TestBed.inject(SumsApiService)
      .getAggregations({
        unpaid: {
          filter: DataGridFilter.create([['is_paid'], FilterOperator.EQUAL, false]),
          group_by: { currency: castToString },
          items: { amount: { ...AGGREGATION_TRANSFORMS.sumAsNumber, ...AGGREGATION_TRANSFORMS.count } },
        },
      })
      .subscribe((result) => heard.push(result));

    const aggregation = TestBed.inject(HttpTestingController).expectOne('/api/v2/aggregations');
    expect(aggregation.request.body).toEqual({
      aggregations: [
        {
          name: 'unpaid',
          filters: [{ f: ['is_paid'], o: 'eq', v: false }],
          search: null,
          group_by: ['currency'],
          items: [{ property: 'amount', types: ['sum', 'count'] }],
        },
      ],
    });
    const items = { amount: { sum: '120.5', count: 2, avg: 60 } };
    aggregation.flush({
      data: { unpaid: [{ count: 2, group: { currency: 'EUR', other: 1 }, items }, { count: 0 }], unasked: [] },
    });
    expect(heard).toEqual([
      {
        unpaid: [
          { count: 2, group: { currency: 'EUR' }, items: { amount: { sum: 120.5, count: 2 } } },
          { count: 0, group: {}, items: {} },
        ],
      },
    ]);
  });
});
