import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, map, of } from 'rxjs';
import { LanguageId } from './language-id';
import { LANGUAGES } from './languages';
import { TouchLocaleIdResolverService } from './touch-locale-id-resolver.service';

/** A choice of the preferences page; without an id it stands for the device's language. */
export interface AvailableLanguage {
  name: string;
  languageId: LanguageId | null;
}

/** The languages that the user may choose from, and the choice. */
@Injectable({ providedIn: 'root' })
export class TouchI18nDataAccessService {
  private readonly localeIdResolver = inject(TouchLocaleIdResolverService);
  private readonly transloco = inject(TranslocoService);

  getAvailableLanguages(): AvailableLanguage[] {
    return [this.describe(null), ...Object.values(LanguageId).map((id) => this.describe(id))];
  }

  getStoredPreferredLanguage(): Observable<AvailableLanguage> {
    return this.localeIdResolver.getUserPreferredLanguageId().pipe(
      catchError(() => of(null)),
      map((id) => this.describe(id)),
    );
  }

  /** Takes effect on the next start. */
  storePreferredLanguage(id: LanguageId | null): Observable<void> {
    return this.localeIdResolver.storeLanguageId(id);
  }

  private describe(languageId: LanguageId | null): AvailableLanguage {
    const name = languageId
      ? LANGUAGES[languageId].languageOriginalName
      : this.transloco.translate('shared/labels.use_device_language.val');
    return { name, languageId };
  }
}
