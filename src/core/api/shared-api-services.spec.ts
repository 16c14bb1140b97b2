import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { AGGREGATION_TRANSFORMS } from '@core/values/aggregation-transforms';
import { AggregationEntityName } from './aggregation-entity-name';
import { AggregationsApiModule } from './aggregations-api.module';
import { AggregationsApiService } from './aggregations-api.service';
import { API_ENVIRONMENT } from './api-environment.token';
import { UserViewRecordReferenceType } from './user-view-record-reference-type';
import { UserViewRecordSource } from './user-view-record-source';
import { UserViewRecordsApiModule } from './user-view-records-api.module';
import { UserViewRecordsApiService } from './user-view-records-api.service';

describe('services that several features call', () => {
  let http: HttpTestingController;
  const { filter } = createDataGridOptions(withFilter('id', FilterOperator.EQUAL, 5));

  beforeEach(() => {
    TestBed.configureTestingModule({
      imports: [UserViewRecordsApiModule, AggregationsApiModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server' }) },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  it('tells what was seen, and swallows every failure', async () => {
    const { board_post } = UserViewRecordReferenceType;
    const service = TestBed.inject(UserViewRecordsApiService);
    const answer = firstValueFrom(service.create(board_post, filter, UserViewRecordSource.automatic));
    const request = http.expectOne({ method: 'POST', url: '/api/v2/user-view-records' });
    expect(request.request.body).toEqual({ type: 2, filters: [{ f: ['id'], o: 'eq', v: 5 }], source: 4 });
    request.flush(null, { status: 500, statusText: 'Error' });
    expect(await answer).toBeNull();
  });

  it('asks for several aggregates at once', async () => {
    const service = TestBed.inject(AggregationsApiService);
    const answer = firstValueFrom(
      service.getMultipleAggregations({
        paid: { kind: AggregationEntityName.payments, filter, items: { amount: AGGREGATION_TRANSFORMS.sumAsNumber } },
        members: { kind: AggregationEntityName.members, filter },
      }),
    );
    const request = http.expectOne({ method: 'POST', url: '/api/v2/aggregations' });
    const base = { filters: [{ f: ['id'], o: 'eq', v: 5 }], search: null, group_by: [] };
    expect(request.request.body).toEqual({
      aggregations: [
        { name: 'paid', ...base, items: [{ property: 'amount', types: ['sum'] }], kind: 'payments' },
        { name: 'members', ...base, items: [], kind: 'members' },
      ],
    });
    request.flush({ data: { paid: [{ count: 2, items: { amount: { sum: '30' } } }], members: [{ count: 9 }] } });

    const { paid, members } = await answer;
    expect(paid?.[0].items.amount.sum).toBe(30);
    expect(members?.[0].count).toBe(9);
    await expect(firstValueFrom(service.getAggregations())).rejects.toThrow('Not supported');
  });
});
