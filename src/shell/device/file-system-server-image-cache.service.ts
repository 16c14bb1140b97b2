import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap } from 'rxjs';
import { readAsDataUrl } from '@core/lib/read-as-data-url';
import { FileSystemCacheMissError, FileSystemCacheService } from '@core/platform/file-system-cache.service';
import type { ServerImageCacheService, ServerImageRequest } from '@core/platform/server-image-cache.service';

const SERVER_IMAGE_V1 = 'SERVER_IMAGE_V1';

/** What the network of a hall answers until the phone has signed in there. Kept, it would stand for the picture for good. */
const NO_PICTURE = /^(text\/|application\/json)/;

/** Fetches an image of the gateway once and keeps it as a data address. */
@Injectable({ providedIn: 'root' })
export class FileSystemServerImageCacheService implements ServerImageCacheService {
  private readonly cache = inject(FileSystemCacheService);
  private readonly sanitizer = inject(DomSanitizer);

  getServerImage$(request: ServerImageRequest): Observable<SafeUrl | null> {
    const image$ = request.iconIdentifier ? this.readOrFetch(request) : this.getBase64Response$(request);
    return image$.pipe(map((dataUrl) => this.getSafeUrlFromBase64Response(dataUrl)));
  }

  private readOrFetch(request: ServerImageRequest): Observable<string | null> {
    return this.cache
      .read(SERVER_IMAGE_V1, request.iconIdentifier)
      .pipe(
        catchError((error: unknown) =>
          error instanceof FileSystemCacheMissError ? this.fetchAndStore(request) : of(null),
        ),
      );
  }

  private fetchAndStore(request: ServerImageRequest): Observable<string | null> {
    return this.getBase64Response$(request).pipe(
      switchMap((dataUrl) => {
        if (!dataUrl) return of(null);
        return this.cache.write(SERVER_IMAGE_V1, request.iconIdentifier, dataUrl).pipe(
          catchError(() => of(undefined)),
          map(() => dataUrl),
        );
      }),
    );
  }

  private getBase64Response$({ httpClient, iconPath, headers }: ServerImageRequest): Observable<string | null> {
    return httpClient.get(iconPath, { headers, observe: 'response', responseType: 'blob' }).pipe(
      switchMap(({ body }) => (body && !NO_PICTURE.test(body.type) ? readAsDataUrl(body) : of(null))),
      map((dataUrl) => dataUrl ?? null),
      defaultIfEmpty(null),
      catchError(() => of(null)),
    );
  }

  private getSafeUrlFromBase64Response(dataUrl: string | null): SafeUrl | null {
    return dataUrl && this.sanitizer.bypassSecurityTrustUrl(dataUrl);
  }
}
