import { inject, mergeApplicationConfig, provideEnvironmentInitializer } from '@angular/core';
import { RestartService } from '@core/platform/restart.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { appVersion } from '@environments/app-version';
import { environment } from '@environments/environment';
import { MemberDrawerShellComponent } from '@features/members/drawer/member-drawer-shell.component';
import { defaultColorScheme } from '@kit/color-scheme/default-color-scheme';
import { DrawerOpenerService } from '@kit/drawers/drawer-opener.service';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { InClubDrawerOpenerService } from '../in-club/in-club-drawer-opener.service';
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
      // What the club's pages have around them.
      DrawersRegisterService,
      DrawersService,
      { provide: DrawerOpenerService, useClass: InClubDrawerOpenerService },
      provideEnvironmentInitializer(() =>
        inject(DrawersRegisterService).registerDrawer(REFERENCE_TYPE.member, MemberDrawerShellComponent),
      ),
    ],
  },
);
