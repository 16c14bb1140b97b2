import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { FIRST_DRAWINGS } from '@core/graphics/first-drawings';
import { joinUrl } from '@core/lib/join-url';
import { type Observable, catchError, map, of, shareReplay, switchMap } from 'rxjs';
import { cleanSvg } from './clean-svg';
import { GRAPHICS_CONFIGURATION } from './graphics-configuration.token';

export type GraphicsFolder = keyof typeof FIRST_DRAWINGS;

const FIRST: ReadonlySet<string> = new Set(
  Object.entries(FIRST_DRAWINGS).flatMap(([folder, names]: [string, readonly string[]]) =>
    names.map((name) => `${folder}/${name}`),
  ),
);

/** Loads the app's own drawings, ready to be put into the page. */
@Injectable({ providedIn: 'root' })
export class GraphicsService {
  /** Past the interceptors: no club, no login and no error page belong to a file of the app. */
  private readonly http = new HttpClient(inject(HttpBackend));
  private readonly sanitizer = inject(DomSanitizer);
  private readonly deployUrl = inject(GRAPHICS_CONFIGURATION).deployUrl;
  /** Lists show the same few again and again. */
  private readonly drawings = new Map<string, Observable<SafeHtml>>();

  /** The markup of the first drawings, by folder and name. Without it they come one by one. */
  private readonly firstDrawings$ = this.http
    .get<Partial<Record<string, string>>>(joinUrl(this.deployUrl, 'first.json'))
    .pipe(
      shareReplay({ bufferSize: 1, refCount: true }),
      catchError(() => of({} as Partial<Record<string, string>>)),
    );

  /** The drawing of that name; null without a name, without a file or without a connection. */
  load(folder: GraphicsFolder, name: string | null | undefined): Observable<SafeHtml | null> {
    if (!name) return of(null);
    const path = `${folder}/${name}`;
    const drawing$ = this.drawings.get(path) ?? this.fetch(path);
    this.drawings.set(path, drawing$);
    return drawing$.pipe(
      catchError(() => {
        this.drawings.delete(path);
        return of(null);
      }),
    );
  }

  private fetch(path: string): Observable<SafeHtml> {
    const own$ = this.http.get(joinUrl(this.deployUrl, `${path}.svg`), { responseType: 'text' });
    const markup$ = FIRST.has(path)
      ? this.firstDrawings$.pipe(switchMap(({ [path]: markup }) => (markup ? of(markup) : own$)))
      : own$;
    return markup$.pipe(
      map((markup) => this.sanitizer.bypassSecurityTrustHtml(cleanSvg(markup))),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
  }
}
