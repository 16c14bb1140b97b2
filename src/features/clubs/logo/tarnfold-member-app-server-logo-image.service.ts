import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { type Observable, of } from 'rxjs';
import { GatewayAddressesService } from '@core/environment/gateway-addresses.service';
import { CLUB_HEADER_NAME } from '@core/http/club-header-name';
import { clubPath } from '@core/http/club-protocol-request';
import { replaceUrlOrigin } from '@core/lib/replace-url-origin';
import { ServerImageCacheService } from '@core/platform/server-image-cache.service';

export interface LogoOptions {
  clubId: number;
  /** The club's own address of the picture: `logoImageUrl` or `logoHeroImageUrl` of its record. */
  logoImagePath: string;
  environmentType?: string | null;
}

/** The logo of any club, selected or not, fetched once and kept on the phone. */
@Injectable({ providedIn: 'root' })
export class TarnfoldMemberAppServerLogoImageService {
  private readonly images = inject(ServerImageCacheService);
  private readonly gateways = inject(GatewayAddressesService);
  /** Past the interceptors: a logo needs no login, and a missing one no error page. */
  private readonly httpClient = new HttpClient(inject(HttpBackend));

  /** Null when there is none to be had. */
  getLogoImageUrl$(clubUUID: string, options: LogoOptions): Observable<SafeUrl | null> {
    const { clubId, logoImagePath, environmentType } = options;
    const club = clubPath(clubId, clubUUID);
    const path = replaceUrlOrigin(logoImagePath, this.gateways.getByType(environmentType).serverUrl);
    if (!URL.canParse(path)) return of(null);
    const address = new URL(path);
    address.searchParams.set('club-identifier', club);
    return this.images.getServerImage$({
      iconPath: address.href,
      iconIdentifier: { type: 'logo', iconId: clubId, clubUUID, environmentType, logoImagePath },
      headers: { [CLUB_HEADER_NAME]: club },
      httpClient: this.httpClient,
    });
  }
}
