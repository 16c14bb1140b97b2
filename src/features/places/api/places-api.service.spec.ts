import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, type TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { fromBase64Json } from '@core/lib/from-base64-json';
import { Place } from '../records/place';
import { ManagementPlacesApiService } from './management-places-api.service';
import { PlacesApiModule } from './places-api.module';
import { PlacesApiService } from './places-api.service';

describe('PlacesApiService', () => {
  let http: HttpTestingController;
  let places: PlacesApiService;

  beforeEach(() => {
    TestBed.configureTestingModule({
      imports: [PlacesApiModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server' }) },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    places = TestBed.inject(PlacesApiService);
  });

  afterEach(() => http.verify());

  const lists = (): TestRequest[] => http.match(({ url, method }) => method === 'GET' && url === '/api/v2/places');
  const askedIds = ({ request }: TestRequest): number[] => {
    const [{ v }] = fromBase64Json(request.params.get('filters') ?? '') as { v: number[] }[];
    return v;
  };
  const answer = (request: TestRequest, unknown: number[] = []): void => {
    const known = askedIds(request).filter((id) => !unknown.includes(id));
    request.flush({ data: known.map((id) => ({ id, name: `Hall ${id}` })), meta: { item_count: known.length } });
  };
  const read = (...ids: number[]): Promise<number[]> =>
    firstValueFrom(places.getByIds$(ids)).then((found) => found.map(({ id }) => id));

  it('asks once for places that several lists name, and remembers unknown ones', async () => {
    const answers = Promise.all([read(1, 2, 3), read(3, 2, 4)]);
    const requests = lists();
    expect(requests.map(askedIds)).toEqual([[1, 2, 3], [4]]);
    expect(requests[0].request.params.get('with')).toBe('hierarchy_full_name,place_category_ids');
    for (const request of requests) answer(request, [2]);

    expect(await answers).toEqual([
      [1, 3],
      [4, 3],
    ]);
    expect(await read(1, 2, 3, 4)).toEqual([1, 3, 4]);
    expect(await firstValueFrom(places.getSingle(2))).toBeUndefined();
  });

  it('asks for many places in parts', async () => {
    const ids = Array.from({ length: 120 }, (_, index) => index + 1);
    const found = read(...ids);
    const requests = lists();
    expect(requests.map((request) => askedIds(request).length)).toEqual([50, 50, 20]);
    for (const request of requests) answer(request);
    expect(await found).toEqual(ids);
  });

  it('asks again after a failure', async () => {
    const failed = Promise.allSettled([read(1), read(1)]);
    const [request, ...others] = lists();
    expect(others).toEqual([]);
    request.flush(null, { status: 500, statusText: 'Error' });
    expect((await failed).map(({ status }) => status)).toEqual(['rejected', 'rejected']);

    const found = read(1);
    answer(lists()[0]);
    expect(await found).toEqual([1]);
  });

  it('forgets places when the management changes one', async () => {
    const first = read(1);
    answer(lists()[0]);
    await first;

    const place = new Place({ id: 1, name: 'Hall', visible_on_web: true });
    const changed = firstValueFrom(TestBed.inject(ManagementPlacesApiService).updatePlaceVisibility(place));
    const change = http.expectOne({ method: 'PATCH', url: '/api/v2/management/places/1' });
    expect(change.request.body).toEqual({ visible_on_web: true });
    change.flush({ id: 1 });
    await changed;

    const again = read(1);
    answer(lists()[0]);
    expect(await again).toEqual([1]);
  });

  it('counts without loading and refuses unlimited lists', async () => {
    const count = firstValueFrom(places.getTopLevelCount$());
    const request = http.expectOne('/api/v2/places?items_per_page=0&paginated=1');
    request.flush({ data: [], meta: { item_count: 7 } });
    expect(await count).toBe(7);
    await expect(firstValueFrom(places.getAll())).rejects.toThrow('Not implemented');
  });
});
