import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { EnumeratorName, isEnumeratorName } from '../enumerator-name';
import { EnumeratorsModule } from '../enumerators.module';
import { EnumeratorsApiService } from './enumerators-api.service';

describe('EnumeratorsApiService', () => {
  let http: HttpTestingController;

  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['Date'] });
    TestBed.configureTestingModule({
      imports: [EnumeratorsModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server' }) },
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  afterEach(() => {
    vi.useRealTimers();
    http.verify();
  });

  const read = (): Promise<unknown[]> =>
    firstValueFrom(TestBed.inject(EnumeratorsApiService).getSingle(EnumeratorName.gender)).then((options) =>
      options.map(({ value }) => value),
    );
  const answer = (gender: unknown): void => http.expectOne('/api/v2/enums/gender').flush({ gender });
  const items = [
    { value: 'x', label: 'X', order: 2 },
    { value: '3', label: 'Three', order: 1 },
    { value: 4, label: 'Four', order: 1 },
  ];

  it('loads a list once in fifteen minutes, in its order', async () => {
    const both = Promise.all([read(), read()]);
    answer(items);
    expect(await both).toEqual([
      ['3', 4, 'x'],
      ['3', 4, 'x'],
    ]);

    vi.advanceTimersByTime(899_000);
    await read();
    vi.advanceTimersByTime(2_000);
    const later = read();
    answer([]);
    expect(await later).toEqual([]);
  });

  it('asks again after an answer without the list', async () => {
    const failed = read();
    answer(undefined);
    await expect(failed).rejects.toThrow();

    const second = read();
    answer(items);
    expect(await second).toHaveLength(3);
  });

  it('knows the names of the lists', () => {
    expect(isEnumeratorName('event_bonus_type')).toBe(true);
    expect(isEnumeratorName('bonus_type')).toBe(false);
  });
});
