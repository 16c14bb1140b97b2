import { type EnvironmentProviders, type Provider, importProvidersFrom } from '@angular/core';
import type { Translation } from '@jsverse/transloco';
import { of } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { ViewportService } from '@core/platform/viewport.service';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { IonUiRootModule } from '@kit/ion-ui-root/ion-ui-root.module';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';

/** For tests of lists and grids: the kit as on a phone. The viewport may be a desktop's, which the app never has. */
export function provideGridTesting({ isMobile = true, texts = {} as Translation } = {}): (
  Provider | EnvironmentProviders
)[] {
  return [
    provideI18nTesting(texts),
    importProvidersFrom(
      IonUiRootModule.forRoot(),
      VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch }),
    ),
    { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/graphics' } },
    {
      provide: ViewportService,
      useValue: {
        isMobile$: of(isMobile),
        isTablet$: of(false),
        getViewportData: () => ({ height: 800, width: isMobile ? 390 : 1280 }),
      },
    },
  ];
}
