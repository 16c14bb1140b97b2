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
import { I18nService } from '@core/i18n/i18n.service';
import { LanguageId } from '@core/i18n/language-id';
import { TranslationsRootModule } from '@core/i18n/translations-root.module';
import { ConfirmService } from '@core/platform/confirm.service';
import { KeyboardService } from '@core/platform/keyboard.service';
import { touchFormControlDefinitions } from '@forms/controls/definitions/touch-form-control-definitions';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { IonColorSchemeModule } from '@kit/color-scheme/ion-color-scheme.module';
import { IonConfirmService } from '@kit/confirm/ion-confirm.service';
import { IonUiRootModule } from '@kit/ion-ui-root/ion-ui-root.module';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { KeyValueStorageModule } from '../device/key-value-storage.module';
import { LocationServiceModule } from '../device/location-service.module';
import { NativeKeyboardService } from '../device/native-keyboard.service';
import { ViewportServiceModule } from '../device/viewport-service.module';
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
    importProvidersFrom(
      TranslationsRootModule.forRoot(),
      IonColorSchemeModule.forRoot(),
      VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch }),
      IonUiRootModule.forRoot(),
      KeyValueStorageModule.forRoot(),
      LocationServiceModule.forRoot(),
      ViewportServiceModule.forRoot(),
    ),
    { provide: ConfirmService, useClass: IonConfirmService },
    { provide: KeyboardService, useExisting: NativeKeyboardService },
    { provide: VERSATILE_FORM_CONTROL_DEFINITIONS, useValue: touchFormControlDefinitions },
    { provide: LOCALE_ID, useValue: LanguageId.english },
    provideAppInitializer(() => {
      inject(TranslocoService).setActiveLang(LanguageId.english);
      return inject(I18nService).setLanguageData(LanguageId.english);
    }),
  ],
};
