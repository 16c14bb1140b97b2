import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, map, merge, of, switchMap, take } from 'rxjs';
import { API_ENVIRONMENT, type ClubApiAddresses } from '@core/api/api-environment.token';
import { GatewayAddressesService } from '@core/environment/gateway-addresses.service';
import { isAbsoluteHttpUrl } from '@core/lib/is-absolute-http-url';
import { joinUrlOverlapping } from '@core/lib/join-url-overlapping';
import { replaceUrlOrigin } from '@core/lib/replace-url-origin';
import { CLUB_HEADER_NAME } from './club-header-name';
import {
  clubPath,
  clubPathOfRequest,
  environmentTypeOfRequest,
  isClubApiRequest,
  isClubServerRequest,
  stripClubProtocol,
} from './club-protocol-request';
import { TRUSTED_API_REQUEST_PREFIX } from './trusted-api-request-prefix';

interface Destination {
  url: string;
  club: string;
}

/** Sends the requests of API services to the gateway of their club. */
@Injectable({ providedIn: 'root' })
export class GatewayInterceptor implements HttpInterceptor {
  private readonly gateways = inject(GatewayAddressesService);
  private readonly apiEnvironment$ = inject(API_ENVIRONMENT);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return this.findDestination(request.url).pipe(
      switchMap((destination) => {
        if (!destination) return next.handle(request);
        const { url, club } = destination;
        return next.handle(request.clone({ url, setHeaders: { [CLUB_HEADER_NAME]: club } }));
      }),
    );
  }

  /** Nothing for requests that already have their address. */
  private findDestination(url: string): Observable<Destination | null> {
    if (this.gateways.isGatewayUrl(url)) return of(null);
    if (isClubApiRequest(url) || isClubServerRequest(url)) return of(this.toNamedClub(url));
    // Before the first login is selected the stream is silent, and requests for other hosts must not wait for it.
    return merge(this.apiEnvironment$, of(null)).pipe(
      take(1),
      map((environment) => (environment ? this.toSelectedClub(url, environment) : null)),
    );
  }

  private toNamedClub(url: string): Destination {
    const { apiUrl, serverUrl } = this.gateways.getByType(environmentTypeOfRequest(url));
    const base = isClubApiRequest(url) ? apiUrl : serverUrl;
    return { url: joinUrlOverlapping(base, stripClubProtocol(url)), club: clubPathOfRequest(url) };
  }

  private toSelectedClub(url: string, environment: ClubApiAddresses): Destination | null {
    const { clubId, clubUUID, environmentType } = environment;
    const isApiRequest = url.includes(environment.apiUrl) || url.startsWith(TRUSTED_API_REQUEST_PREFIX);
    if (!(isApiRequest || url.includes(environment.serverUrl)) || !clubId || !clubUUID) return null;
    const { apiUrl, serverUrl } = this.gateways.getByType(environmentType);
    const base = isApiRequest ? apiUrl : serverUrl;
    const gatewayUrl = isAbsoluteHttpUrl(url) ? replaceUrlOrigin(url, base) : joinUrlOverlapping(base, url);
    return { url: gatewayUrl, club: clubPath(clubId, clubUUID) };
  }
}
