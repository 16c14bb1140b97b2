import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { SafeUrl } from '@angular/platform-browser';
import { type Observable, filter, map, shareReplay, switchMap } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { joinUrl } from '@core/lib/join-url';
import { ServerImageCacheService } from '@core/platform/server-image-cache.service';

/** Pictures of flags, fetched once a device. */
@Injectable()
export class FlagsApiService {
  private readonly httpClient = inject(HttpClient);
  private readonly serverImageCache = inject(ServerImageCacheService);

  private readonly serverUrl$ = inject(API_ENVIRONMENT).pipe(
    map((environment) => environment?.serverUrl),
    filter((serverUrl) => !!serverUrl),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  getFlag(flagId: string): Observable<SafeUrl | null> {
    return this.serverUrl$.pipe(
      switchMap((serverUrl) =>
        this.serverImageCache.getServerImage$({
          iconPath: joinUrl(serverUrl, 'flags', flagId),
          iconIdentifier: { type: 'flags', iconId: flagId },
          // A missing flag is no reason to leave the form that shows it.
          headers: ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS),
          httpClient: this.httpClient,
        }),
      ),
    );
  }
}
