import { mergeApplicationConfig } from '@angular/core';
import { RestartService } from '@core/platform/restart.service';
import { appVersion } from '@environments/app-version';
import { environment } from '@environments/environment';
import { defaultColorScheme } from '@kit/color-scheme/default-color-scheme';
import { createApplicationConfiguration } from '../root/application-configuration';
import { ApplicationInitializationService } from '../start-up/application-initialization.service';
import { GalleryStartService } from './gallery-start.service';

/** The whole app around the elements, so that they find everything they ask for. */
export const galleryConfiguration = mergeApplicationConfig(
  createApplicationConfiguration(environment, appVersion, defaultColorScheme),
  {
    providers: [
      { provide: ApplicationInitializationService, useExisting: GalleryStartService },
      { provide: RestartService, useValue: { restart: () => location.reload() } satisfies RestartService },
    ],
  },
);
