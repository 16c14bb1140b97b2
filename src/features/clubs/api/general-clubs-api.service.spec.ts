import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from '@core/environment/gateway-api-environments.token';
import { GeneralClubsApiService } from './general-clubs-api.service';

describe('GeneralClubsApiService', () => {
  it.each([
    ['the club', 'ab-cd', { id: 12, uuid: 'ab-cd' }, 'ab-cd'],
    // The address of "..", as a made-up link may name it, is that of all clubs.
    ['a list', '..', { data: [{ id: 12, uuid: 'ab-cd' }] }, undefined],
    ['another club', 'ab-cd', { id: 13, uuid: 'ab-cd' }, undefined],
    ['nothing', 'ab-cd', null, undefined],
  ])('takes %s for what it is', async (_, clubUUID, answer, found) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: GATEWAY_API_ENVIRONMENT, useValue: { apiUrl: 'https://gateway.example.org/api/v2/' } },
        { provide: GATEWAY_API_ENVIRONMENTS, useValue: {} },
      ],
    });
    const club = firstValueFrom(TestBed.inject(GeneralClubsApiService).getClubByUUIDAndId(12, clubUUID));
    TestBed.inject(HttpTestingController)
      .expectOne(() => true)
      .flush(answer);
    expect((await club)?.uuid).toBe(found);
  });
});
