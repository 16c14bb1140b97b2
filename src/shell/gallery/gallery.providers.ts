import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  type ApplicationConfig,
  LOCALE_ID,
  importProvidersFrom,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular';
import { TranslocoService } from '@jsverse/transloco';
import { LanguageId } from '@core/i18n/language-id';
import { TranslationsRootModule } from '@core/i18n/translations-root.module';
import { IonColorSchemeModule } from '@kit/color-scheme/ion-color-scheme.module';
import { readGallerySetting } from './frame/gallery-settings.service';
import { GALLERY_ROUTES } from './gallery.routes';

const look = readGallerySetting('look', new URLSearchParams(location.search).get('look'));

/** What elements need around them, with as little of the app as possible. */
export const galleryConfiguration: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideRouter(GALLERY_ROUTES),
    provideHttpClient(withInterceptorsFromDi()),
    provideIonicAngular({ mode: look === 'ios' ? 'ios' : 'md' }),
    importProvidersFrom(TranslationsRootModule.forRoot(), IonColorSchemeModule.forRoot()),
    { provide: LOCALE_ID, useValue: LanguageId.english },
    provideAppInitializer(() => {
      const transloco = inject(TranslocoService);
      transloco.setActiveLang(LanguageId.english);
      return transloco.load(LanguageId.english);
    }),
  ],
};
