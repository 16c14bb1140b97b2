import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withVisibleCells } from '@core/query/data-grid-modifiers';
import { referenceTypeFilterModifier } from '@core/query/reference-type-filter-modifier';
import { ApiCacheService } from './api-cache.service';
import { DataApiService } from './data-api.service';
import { dataSourceCacheEndpoint } from './data-source-cache-endpoint';
import { provideApiTesting } from './testing/provide-api-testing';

describe('DataApiService', () => {
  it('asks once about each kind of records, until its cache is cleared', () => {
    TestBed.configureTestingModule({ providers: [provideApiTesting(), DataApiService] });
    const gateway = TestBed.inject(HttpTestingController);
    const ask = () => {
      const options = createDataGridOptions(
        withVisibleCells(['name']),
        referenceTypeFilterModifier(12),
        referenceTypeFilterModifier(11),
      );
      for (const source of [100, 27, 100]) TestBed.inject(DataApiService).getData(source, options).subscribe();
      const requests = gateway.match(({ method }) => method === 'POST');
      for (const request of requests) request.flush({ data: [] });
      return requests.map(({ request }) => request);
    };

    const requests = ask();
    expect(requests.map(({ url }) => url)).toEqual(['/api/v2/data/100', '/api/v2/data/27']);
    expect(requests[0].body).toEqual({
      properties: ['name'],
      filters: [{ f: ['reference_type'], o: 'eq', v: 11 }],
      sorts: [],
      pagination: { page: 0, items_per_page: 25 },
    });
    TestBed.inject(ApiCacheService).clearEndpoint(dataSourceCacheEndpoint(DataApiService.endpoint, 100));
    expect(ask().map(({ url }) => url)).toEqual(['/api/v2/data/100']);
  });
});
