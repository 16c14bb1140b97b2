import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeUrl } from '@angular/platform-browser';
import {
  type Observable,
  catchError,
  defaultIfEmpty,
  filter,
  finalize,
  map,
  of,
  shareReplay,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { joinUrl } from '@core/lib/join-url';
import { svgToDataUrl } from '@core/lib/svg-to-data-url';
import { whenIdle$ } from '@core/lib/when-idle';
import { FileSystemCacheMissError, FileSystemCacheService } from '@core/platform/file-system-cache.service';
import type { RemoteIconPathService } from './remote-icon-path.service';

const CACHE_NAMESPACE = 'REMOTE_ICONS';

/**
 * Fetches an icon once for each colour; from then on the phone has it, for every club and without a connection. A list may
 * lack a dozen: they come once nobody waits for a page.
 */
@Injectable()
export class CachedRemoteIconPathService implements RemoteIconPathService {
  private readonly http = inject(HttpClient);
  private readonly cache = inject(FileSystemCacheService);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly apiEnvironment$ = inject(API_ENVIRONMENT);

  /** A list shows the same icon in many rows at once. */
  private readonly running = new Map<string, Observable<string | null>>();

  getRemoteIconPath$(iconId: string, color: string): Observable<SafeUrl | null> {
    const key = { iconId, color: color.replace(/^#/, '') };
    return this.cache.read(CACHE_NAMESPACE, key).pipe(
      catchError((error: unknown) => (error instanceof FileSystemCacheMissError ? this.fetch(key) : of(null))),
      map((path) => (path ? this.sanitizer.bypassSecurityTrustUrl(path) : null)),
    );
  }

  private fetch(key: { iconId: string; color: string }): Observable<string | null> {
    const name = `${key.iconId}?${key.color}`;
    const running = this.running.get(name);
    if (running) return running;
    const path$ = whenIdle$.pipe(
      switchMap(() => this.getRemoteIconContent(key.iconId, key.color)),
      map((svg) => svg && svgToDataUrl(svg)),
      tap((path) => path && this.cache.write(CACHE_NAMESPACE, key, path).subscribe()),
      finalize(() => this.running.delete(name)),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    this.running.set(name, path$);
    return path$;
  }

  private getRemoteIconContent(iconId: string, color: string): Observable<string | null> {
    // A missing icon is no reason to leave the page that shows it.
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.apiEnvironment$.pipe(
      map((environment) => environment?.serverUrl),
      filter((serverUrl) => !!serverUrl),
      take(1),
      switchMap((serverUrl) =>
        this.http.get(joinUrl(serverUrl, 'icons', iconId), { params: { color }, headers, responseType: 'text' }),
      ),
      defaultIfEmpty(null),
      catchError(() => of(null)),
    );
  }
}
