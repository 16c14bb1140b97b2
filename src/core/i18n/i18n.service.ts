import { DOCUMENT, Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, forkJoin, from, map, shareReplay, switchMap, take, tap } from 'rxjs';
import { type LanguagePair, buildAcceptLanguageHeader } from './build-accept-language-header';
import type { HttpAcceptLanguageHeaderService } from './http-accept-language-header.service';
import { LanguageId } from './language-id';
import { LANGUAGES } from './languages';
import { loadLanguageData } from './languages/load-language-data';
import { TouchLocaleIdResolverService } from './touch-locale-id-resolver.service';

/** The language of the running app. It never changes while the app runs: a new choice waits for the next start. */
@Injectable({ providedIn: 'root' })
export class I18nService implements HttpAcceptLanguageHeaderService {
  private readonly transloco = inject(TranslocoService);
  private readonly localeIdResolver = inject(TouchLocaleIdResolverService);
  private readonly document = inject(DOCUMENT);

  /** Known once `init` has spoken. */
  languageId: LanguageId = LanguageId.english;

  readonly languages$: Observable<LanguagePair> = defer(() => this.localeIdResolver.getLanguageId()).pipe(
    take(1),
    map((languageId) => ({ languageId, fallbackLanguageId: LANGUAGES[languageId].fallbackLanguageId })),
    shareReplay(1),
  );

  /** Speaks once, when texts, dates and amounts can be shown. */
  init(): Observable<void> {
    return this.languages$.pipe(
      tap(({ languageId }) => {
        this.languageId = languageId;
        this.document.documentElement.lang = languageId;
        this.transloco.setActiveLang(languageId);
      }),
      switchMap(({ languageId, fallbackLanguageId = languageId }) =>
        this.loadLanguages(languageId, fallbackLanguageId),
      ),
    );
  }

  getHttpAcceptLanguageHeader(): Observable<string> {
    return this.languages$.pipe(map(buildAcceptLanguageHeader));
  }

  setLanguageData(id: LanguageId): Observable<void> {
    return forkJoin([this.registerLocaleData(id), this.transloco.load(id)]).pipe(map(() => undefined));
  }

  /** Registers how the language writes numbers, dates and amounts. */
  registerLocaleData(id: string): Observable<void> {
    return from(loadLanguageData(id));
  }

  private loadLanguages(languageId: LanguageId, fallbackLanguageId: LanguageId): Observable<void> {
    const ids = [...new Set([languageId, fallbackLanguageId])];
    this.transloco.setDefaultLang(fallbackLanguageId);
    return forkJoin(ids.map((id) => this.setLanguageData(id))).pipe(
      // Only now: a fallback that is known earlier would be requested once more with each language.
      tap(() => this.transloco.setFallbackLangForMissingTranslation({ fallbackLang: fallbackLanguageId })),
      map(() => undefined),
    );
  }
}
