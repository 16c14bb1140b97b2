import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Translation, TranslocoLoader } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import { isLanguageId } from './language-id';
import { LANGUAGES } from './languages';

/** Loads the texts that are shipped with the app. They don't come from the gateway, so no interceptor sees them. */
@Injectable({ providedIn: 'root' })
export class TranslationsHttpLoader implements TranslocoLoader {
  private readonly httpClient = new HttpClient(inject(HttpBackend));

  getTranslation(id: string): Observable<Translation> {
    const fileName = (isLanguageId(id) && LANGUAGES[id].translationsFileName) || id;
    return this.httpClient.get<Translation>(`/assets/i18n/${fileName}.json`);
  }
}
