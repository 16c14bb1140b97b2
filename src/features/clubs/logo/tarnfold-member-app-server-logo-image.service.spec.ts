import { HttpBackend } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from '@core/environment/gateway-api-environments.token';
import { ServerImageCacheService, type ServerImageRequest } from '@core/platform/server-image-cache.service';
import { TarnfoldMemberAppServerLogoImageService } from './tarnfold-member-app-server-logo-image.service';

describe('TarnfoldMemberAppServerLogoImageService', () => {
  const getServerImage$ = vi.fn((_: ServerImageRequest) => of(null));

  const ask = (logoImagePath: string, environmentType?: string): ServerImageRequest | undefined => {
    getServerImage$.mockClear();
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpBackend, useValue: {} },
        { provide: ServerImageCacheService, useValue: { getServerImage$ } },
        { provide: GATEWAY_API_ENVIRONMENT, useValue: { serverUrl: 'https://default.test/server/' } },
        { provide: GATEWAY_API_ENVIRONMENTS, useValue: { staging: { serverUrl: 'http://staging.test/server/' } } },
      ],
    });
    const logos = TestBed.inject(TarnfoldMemberAppServerLogoImageService);
    logos.getLogoImageUrl$('abc', { clubId: 12, logoImagePath, environmentType }).subscribe();
    return getServerImage$.mock.lastCall?.[0];
  };

  it.each([
    [undefined, 'https://default.test:4443/server/logo?resize=320&club-identifier=12%2Fabc'],
    ['staging', 'http://staging.test:4443/server/logo?resize=320&club-identifier=12%2Fabc'],
    ['unheard-of', 'https://default.test:4443/server/logo?resize=320&club-identifier=12%2Fabc'],
  ])('asks the gateway of the environment %s', (environmentType, url) => {
    const path = 'https://rovers.test:4443/server/logo?resize=320&club-identifier=7';
    const request = ask(path, environmentType);
    expect(request).toMatchObject({ iconPath: url, headers: { Club: '12/abc' } });
    expect(request?.iconIdentifier).toMatchObject({ iconId: 12, environmentType, logoImagePath: path });
  });
});
