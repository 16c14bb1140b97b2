import { HttpClient, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { fromBase64Json } from '@core/lib/from-base64-json';
import { ServerImageCacheService } from '@core/platform/server-image-cache.service';
import { DialCode } from '../records/dial-code';
import { DialCodesApiService } from './dial-codes-api.service';
import { FlagsApiService } from './flags-api.service';
import { InternationalizationApiModule } from './internationalization-api.module';
import { LanguagesApiService } from './languages-api.service';

describe('countries and languages', () => {
  const getServerImage$ = vi.fn(() => of('data:,'));

  beforeEach(() => {
    TestBed.configureTestingModule({
      imports: [InternationalizationApiModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: ServerImageCacheService, useValue: { getServerImage$ } },
        { provide: API_ENVIRONMENT, useValue: of({ apiUrl: '/api/v2', serverUrl: '/server/' }) },
      ],
    });
  });

  it('lists the languages of values that are kept in several', async () => {
    const definitions = firstValueFrom(TestBed.inject(LanguagesApiService).getMultilingualReplicationDefinitions());
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url === '/api/v2/languages');
    expect(request.request.params.get('paginated')).toBe('0');
    expect(fromBase64Json(request.request.params.get('filters') ?? '')).toEqual([
      { f: ['is_allowed'], o: 'eq', v: true },
    ]);
    request.flush({
      data: [
        { id: 'eng', name: 'English', alpha2: 'en' },
        { id: 'lat', name: 'Latin' },
      ],
    });

    expect(await definitions).toEqual([
      { replicationId: 'eng', name: 'English', shortName: 'en' },
      { replicationId: 'lat', name: 'Latin', shortName: 'lat' },
    ]);
  });

  it('gives dial codes as a list only', async () => {
    expect(new DialCode({ dial_code: 420 }).id).toBe('420');
    const single = firstValueFrom(TestBed.inject(DialCodesApiService).getSingle());
    await expect(single).rejects.toThrow('Not implemented');
  });

  it('fetches flags from the club, without leaving the page when one is missing', async () => {
    expect(await firstValueFrom(TestBed.inject(FlagsApiService).getFlag('cz'))).toBe('data:,');
    expect(getServerImage$).toHaveBeenCalledWith({
      iconPath: '/server/flags/cz',
      iconIdentifier: { type: 'flags', iconId: 'cz' },
      headers: expect.objectContaining({ 'X-Skip-ErrorNotFoundInterceptor': expect.any(String) }),
      httpClient: TestBed.inject(HttpClient),
    });
  });
});
