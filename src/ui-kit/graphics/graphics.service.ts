import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { joinUrl } from '@core/lib/join-url';
import { type Observable, catchError, map, of, shareReplay } from 'rxjs';
import { cleanSvg } from './clean-svg';
import { GRAPHICS_CONFIGURATION } from './graphics-configuration.token';

export type GraphicsFolder = 'icons' | 'illustrations';

/** Loads the app's own drawings, ready to be put into the page. */
@Injectable({ providedIn: 'root' })
export class GraphicsService {
  /** Past the interceptors: no club, no login and no error page belong to a file of the app. */
  private readonly http = new HttpClient(inject(HttpBackend));
  private readonly sanitizer = inject(DomSanitizer);
  private readonly deployUrl = inject(GRAPHICS_CONFIGURATION).deployUrl;
  /** Lists show the same few again and again. */
  private readonly drawings = new Map<string, Observable<SafeHtml>>();

  /** The drawing of that name; null without a name, without a file or without a connection. */
  load(folder: GraphicsFolder, name: string | null | undefined): Observable<SafeHtml | null> {
    if (!name) return of(null);
    const address = joinUrl(this.deployUrl, folder, `${name}.svg`);
    const drawing$ = this.drawings.get(address) ?? this.fetch(address);
    this.drawings.set(address, drawing$);
    return drawing$.pipe(
      catchError(() => {
        this.drawings.delete(address);
        return of(null);
      }),
    );
  }

  private fetch(address: string): Observable<SafeHtml> {
    return this.http.get(address, { responseType: 'text' }).pipe(
      map((markup) => this.sanitizer.bypassSecurityTrustHtml(cleanSvg(markup))),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
  }
}
