import { HttpClient, type HttpResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { GatewayAddressesService } from '@core/environment/gateway-addresses.service';
import { CLUB_HEADER_NAME } from '@core/http/club-header-name';
import { clubPath } from '@core/http/club-protocol-request';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { joinUrl } from '@core/lib/join-url';
import type { ClubIdentifiers } from '@session/records/club-reference';

export interface ClubGatewayRequest {
  method: 'GET' | 'POST' | 'DELETE';
  endpoint: string;
  body?: unknown;
  /** The header's whole value; without one the request goes out unsigned, whoever is logged in. */
  authorization?: string | null;
  ignoreInterceptors?: readonly string[];
}

/** Talks to the gateway of a club that need not be the selected one. */
@Injectable({ providedIn: 'root' })
export class ClubGatewayClientService {
  private readonly httpClient = inject(HttpClient);
  private readonly gateways = inject(GatewayAddressesService);

  /** Without a club the default gateway answers. */
  send(club: ClubIdentifiers | null, request: ClubGatewayRequest): Observable<HttpResponse<unknown>> {
    const { method, endpoint, body, authorization, ignoreInterceptors = [] } = request;
    const { apiUrl } = this.gateways.getByType(club?.environmentType);
    const headers = {
      ...ignoreInterceptorsHeaders([SkipInterceptorHeader.authHeader, ...ignoreInterceptors]),
      ...(club && { [CLUB_HEADER_NAME]: clubPath(club.clubId, club.clubUUID) }),
      ...(authorization && { Authorization: authorization }),
    };
    return this.httpClient.request(method, joinUrl(apiUrl, endpoint), { body, headers, observe: 'response' });
  }
}
