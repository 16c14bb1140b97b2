import { importProvidersFrom, inject, provideEnvironmentInitializer } from '@angular/core';
import type { Routes } from '@angular/router';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { GUARD_SEGMENT } from '@core/pages/app-part';
import { IN_CLUB_ERROR_PAGES } from '@core/pages/in-club-error-pages';
import { layoutRoutes } from '@core/pages/layout-routes';
import { lazyComponentPageRoute } from '@core/pages/page-route';
import {
  RouteGuardsRunnerService,
  routeGuards,
  runChildRouteGuards,
  runRouteGuards,
} from '@core/pages/route-guards-runner.service';
import { ImageSourceService } from '@core/platform/image-source.service';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { AuthModalFormsService } from '@features/club-access/switching/auth-modal-forms.service';
import { ClubInformationModalModule } from '@features/club-access/switching/club-information-contact.service';
import { SegmentsActionsService } from '@features/club-access/switching/segments-actions.service';
import { PushNotificationsRegistererService } from '@features/inbox/push/push-notifications-registerer.service';
import { OverviewsCountsModule } from '@features/home/new-items/overviews-counts.module';
import { UsersWsApiModule } from '@features/inbox/unread/users-ws-api.module';
import { CONSENT_TOKEN_PARAM } from '@features/members/consents/consent-token';
import { MemberDrawerShellComponent } from '@features/members/drawer/member-drawer-shell.component';
import { DrawerOpenerService } from '@kit/drawers/drawer-opener.service';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { PushNotificationTokensApiModule } from '@session/current-session/push-notification-tokens-api.service';
import { ChooseMemberGuard } from '../guards/choose-member.guard';
import { ConsentsGuard } from '../guards/consents.guard';
import { PersonalDataCheckGuard } from '../guards/personal-data-check.guard';
import { ClubSegmentLayoutComponent } from './club-segment-layout.component';
import { InClubDrawerOpenerService } from './in-club-drawer-opener.service';
import { InClubImageSourceService } from './in-club-image-source.service';
import { memberSegmentRoutes } from './member-segment.routes';

/** Everything behind "/in-club". The error pages stand outside of the member's checks. */
export const clubSegmentRoutes: Routes = layoutRoutes(
  [
    lazyComponentPageRoute(IN_CLUB_ERROR_PAGES.notImplementedInClub, () =>
      import('../error-pages/not-implemented-in-club-page.component').then((m) => m.NotImplementedInClubPageComponent),
    ),
    lazyComponentPageRoute(IN_CLUB_ERROR_PAGES.notFoundInClub, () =>
      import('../error-pages/not-found-in-club-page.component').then((m) => m.NotFoundInClubPageComponent),
    ),
    lazyComponentPageRoute(IN_CLUB_ERROR_PAGES.serverErrorInClub, () =>
      import('../error-pages/server-error-in-club-page.component').then((m) => m.ServerErrorInClubPageComponent),
    ),
    lazyComponentPageRoute(IN_CLUB_ERROR_PAGES.maintenanceInClub, () =>
      import('../error-pages/maintenance-in-club-page.component').then((m) => m.MaintenanceInClubPageComponent),
    ),
    {
      path: `consent-verification/:${CONSENT_TOKEN_PARAM}`,
      loadComponent: () =>
        import('@features/members/consents/email-consent-verification-page.component').then(
          (m) => m.EmailConsentVerificationPageComponent,
        ),
    },
    {
      path: GUARD_SEGMENT,
      runGuardsAndResolvers: 'always',
      loadChildren: () => import('../guards/member-guards.routes').then((m) => m.memberGuardsRoutes),
    },
    {
      path: '',
      canActivate: [runRouteGuards],
      canActivateChild: [runChildRouteGuards],
      runGuardsAndResolvers: 'always',
      data: { [routeGuards]: [ChooseMemberGuard, PersonalDataCheckGuard, ConsentsGuard] },
      children: memberSegmentRoutes,
    },
    { path: '**', redirectTo: IN_CLUB_ERROR_PAGES.notImplementedInClub.relativePath },
  ],
  {
    layoutComponent: ClubSegmentLayoutComponent,
    providers: [
      RouteGuardsRunnerService,
      ChooseMemberGuard,
      PersonalDataCheckGuard,
      ConsentsGuard,
      importProvidersFrom(
        ClubInformationModalModule.forRoot(),
        ImagesApiModule,
        PushNotificationTokensApiModule,
        UsersWsApiModule,
        OverviewsCountsModule,
      ),
      // Their dialogs show what the club's services know.
      AuthModalFormsService,
      SegmentsActionsService,
      PushNotificationsRegistererService,
      { provide: ImageSourceService, useClass: InClubImageSourceService },
      DrawersRegisterService,
      DrawersService,
      { provide: DrawerOpenerService, useClass: InClubDrawerOpenerService },
      provideEnvironmentInitializer(() =>
        inject(DrawersRegisterService).registerDrawer(REFERENCE_TYPE.member, MemberDrawerShellComponent),
      ),
    ],
  },
);
