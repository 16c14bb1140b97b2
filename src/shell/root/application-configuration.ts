import { provideHttpClient, withInterceptorsFromDi, withXhr } from '@angular/common/http';
import {
  type ApplicationConfig,
  ErrorHandler,
  LOCALE_ID,
  importProvidersFrom,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { RouteReuseStrategy, provideRouter, withPreloading, withRouterConfig } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/common';
import { from, switchMap } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { SUPPORTED_SERVER_HEADERS } from '@core/api/supported-server-headers.token';
import { APP_ID } from '@core/environment/app-id.token';
import type { AppVersion } from '@core/environment/app-version';
import { APP_VERSION } from '@core/environment/app-version.token';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from '@core/environment/gateway-api-environments.token';
import { REMOTE_ASSETS_CONFIGURATION } from '@core/environment/remote-assets-configuration.token';
import { AppInitializationErrorHandler } from '@core/errors/app-initialization-error-handler';
import { ConsoleErrorHandler } from '@core/errors/console-error-handler';
import { CRASH_REPORT_CONFIGURATION } from '@core/errors/crash-report-configuration.token';
import { CrashReportErrorHandler } from '@core/errors/crash-report-error-handler';
import { crashReportUserData } from '@core/errors/crash-report-user-data';
import { ForbiddenRouteErrorHandler } from '@core/errors/forbidden-route-error-handler';
import { PARTIAL_ERROR_HANDLERS } from '@core/errors/partial-error-handlers.token';
import { ProblemReportingModule } from '@core/errors/problem-reporting.module';
import { RootErrorHandler } from '@core/errors/root-error-handler';
import { ChangesUnderWayInterceptor } from '@core/http/changes-under-way.interceptor';
import { provideInterceptorChain } from '@core/http/interceptor-chain';
import { I18nService } from '@core/i18n/i18n.service';
import { TRANSLATIONS_CONFIGURATION } from '@core/i18n/translations-configuration.token';
import { TranslationsRootModule } from '@core/i18n/translations-root.module';
import { liveChannelClientConfiguration } from '@core/live/live-channel-client-configuration';
import { LIVE_CHANNEL_CLIENT_CONFIGURATION } from '@core/live/live-channel-client-configuration.token';
import { MobileAppModule } from '@core/mobile-app/mobile-app.module';
import { AboutMenuService } from '@core/platform/about-menu.service';
import { ConfirmService } from '@core/platform/confirm.service';
import { FailedReportFormService } from '@core/platform/failed-report-form.service';
import { RestartService } from '@core/platform/restart.service';
import {
  DYNAMIC_FORMS_MODULE_CONFIGURATION,
  type DynamicFormsModuleConfiguration,
} from '@dynamic-forms/captcha/dynamic-forms-module-configuration.token';
import { VERSATILE_CONSENT_FORM_CONTROL_DEFINITIONS } from '@dynamic-forms/controls/consent/versatile-consent-form-control-definitions.token';
import { VERSATILE_ENUMERATOR_FORM_CONTROL_DEFINITIONS } from '@dynamic-forms/controls/enumerator/versatile-enumerator-form-control-definitions.token';
import type { EnvironmentRecord } from '@environments/environment-record';
import { GATEWAY_ENVIRONMENTS } from '@environments/environment';
import { touchLoadMoreComponentsDefinitions } from '@data-grid/entity-list/touch-load-more-components-definitions';
import { VERSATILE_LOAD_MORE_COMPONENT_DEFINITIONS } from '@data-grid/entity-list/versatile-load-more-component-definitions.token';
import { ClubRegularStorageService } from '@data-grid/views/storage/club-regular-storage.service';
import { RegularStorageService } from '@data-grid/views/storage/regular-storage.service';
import { ActionsTriggerModule } from '@features/inbox/api/actions-trigger.module';
import { VERSATILE_MEMBER_COMPONENT_DEFINITIONS } from '@features/members/versatile-member-component-definitions.token';
import { VERSATILE_EVENT_COMPONENT_DEFINITIONS } from '@features/events/card/versatile-event-component-definitions.token';
import { VERSATILE_TEAM_COMPONENT_DEFINITIONS } from '@features/teams/choosing/versatile-team-component-definitions.token';
import { touchFormControlDefinitions } from '@forms/controls/definitions/touch-form-control-definitions';
import { VERSATILE_MAILING_COMPONENT_DEFINITIONS } from '@features/inbox/mailing/versatile-mailing-component-definitions.token';
import { VERSATILE_POST_COMPONENT_DEFINITIONS } from '@features/team-wall/versatile-post-component-definitions.token';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { DEFAULT_COLOR_SCHEME } from '@kit/color-scheme/default-color-scheme.token';
import { IonColorSchemeModule } from '@kit/color-scheme/ion-color-scheme.module';
import { IonConfirmService } from '@kit/confirm/ion-confirm.service';
import { DYNAMIC_CONTENT_VALUE_COMPONENTS } from '@kit/dynamic-content/dynamic-content-value-components.token';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { ImageSourceModule } from '@kit/image/image-source.module';
import { IonUiRootModule } from '@kit/ion-ui-root/ion-ui-root.module';
import { provideToolkit } from '@kit/ion-ui-root/provide-toolkit';
import type { ColorScheme } from '@kit/records/color-scheme';
import { RemoteIconsModule } from '@kit/remote-icon/remote-icons.module';
import { DYNAMIC_VALUE_LIST_COMPONENTS } from '@kit/tarnfold-dynamic-value-list/dynamic-value-list-components.token';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { AuthHeaderInterceptor } from '@session/auth-header.interceptor';
import { ClubManagerAuthModule } from '@session/current-session/club-manager-auth.module';
import { GlobalPermissionsModule } from '@session/permissions/global-permissions.module';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { LazyAboutMenuService } from '../about/lazy-about-menu.service';
import { provideDevice } from '../device/provide-device';
import { ScheduledActionsResolverModule } from '../links/scheduled-actions-resolver.module';
import { consentControlDefinitions } from '../loaders/consent-control-definitions';
import { dynamicValueListComponents } from '../loaders/dynamic-value-list-components';
import { dynamicValueRenderers } from '../loaders/dynamic-value-renderers';
import { enumeratorControlDefinitions } from '../loaders/enumerator-control-definitions';
import { touchEventComponentDefinitions } from '../loaders/touch-event-component-definitions';
import { touchMailingComponentDefinitions } from '../loaders/touch-mailing-component-definitions';
import { touchMemberComponentDefinitions } from '../loaders/touch-member-component-definitions';
import { touchPostComponentDefinitions } from '../loaders/touch-post-component-definitions';
import { touchTeamComponentDefinitions } from '../loaders/touch-team-component-definitions';
import { AppPagesRegistrationsModule } from '../pages/app-pages-registrations.module';
import { routes } from '../routes';
import { AfterStartService } from '../start-up/after-start.service';
import { ApplicationInitializationService } from '../start-up/application-initialization.service';
import { CacheManagerModule } from '../start-up/cache-manager.module';
import { TarnfoldMemberAppSplashScreenService } from '../start-up/tarnfold-member-app-splash-screen.service';
import { apiEnvironmentStream } from './api-environment-stream';
import { LazyFailedReportFormService } from './lazy-failed-report-form.service';
import { PreloadAfterStart } from './preload-after-start';

/** Everything that lives as long as the app. A restart builds it anew. */
export function createApplicationConfiguration(
  environment: EnvironmentRecord,
  appVersion: AppVersion,
  defaultColorScheme: ColorScheme,
): ApplicationConfig {
  return {
    providers: [
      provideBrowserGlobalErrorListeners(),
      provideRouter(routes, withPreloading(PreloadAfterStart), withRouterConfig({ onSameUrlNavigation: 'reload' })),
      // Unlike the framework's default, it tells how far an upload is. An answer also costs an old phone less work.
      provideHttpClient(withXhr(), withInterceptorsFromDi()),
      provideInterceptorChain(ChangesUnderWayInterceptor, AuthHeaderInterceptor),
      provideToolkit({
        backButtonText: '',
        scrollAssist: false,
        hardwareBackButton: true,
        animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
      }),
      provideDevice(),
      importProvidersFrom(
        TranslationsRootModule.forRoot(),
        IonColorSchemeModule.forRoot(),
        VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch }),
        IonUiRootModule.forRoot(),
        ImageSourceModule.forRoot(),
        RemoteIconsModule.forRoot(),
        ClubManagerAuthModule.forRoot(),
        CacheManagerModule.forRoot(),
        GlobalPermissionsModule,
        MobileAppModule,
        ProblemReportingModule,
        ActionsTriggerModule,
        ScheduledActionsResolverModule,
        AppPagesRegistrationsModule,
      ),
      provideAppInitializer(() => inject(ApplicationInitializationService).initialize()),
      // Read after the start-up, which has chosen the language by then.
      { provide: LOCALE_ID, useFactory: () => inject(I18nService).languageId },
      { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
      { provide: ConfirmService, useClass: IonConfirmService },
      { provide: RestartService, useExisting: TarnfoldMemberAppSplashScreenService },
      { provide: AboutMenuService, useExisting: LazyAboutMenuService },
      { provide: FailedReportFormService, useExisting: LazyFailedReportFormService },

      { provide: APP_VERSION, useValue: appVersion },
      { provide: APP_ID, useValue: environment.appId },
      {
        provide: GATEWAY_API_ENVIRONMENT,
        useValue: { apiUrl: environment.gatewayApiUrl, serverUrl: environment.gatewayServerUrl },
      },
      { provide: GATEWAY_API_ENVIRONMENTS, useValue: GATEWAY_ENVIRONMENTS },
      {
        provide: API_ENVIRONMENT,
        useFactory: () => apiEnvironmentStream(inject(ClubManagerService).selectedUserInClub$),
      },
      { provide: SUPPORTED_SERVER_HEADERS, useValue: environment.supportedServerHeaders },
      {
        provide: LIVE_CHANNEL_CLIENT_CONFIGURATION,
        useFactory: () => {
          const { selectedUserInClub$ } = inject(ClubManagerService);
          // The first page doesn't wait for a connection, nor for the code that makes one.
          return from(inject(AfterStartService).hasStarted).pipe(
            switchMap(() => liveChannelClientConfiguration(selectedUserInClub$)),
          );
        },
      },
      {
        provide: TRANSLATIONS_CONFIGURATION,
        useValue: { traceEmptyTranslations: !!environment.traceEmptyTranslations },
      },
      { provide: DYNAMIC_CONTENT_VALUE_COMPONENTS, useValue: dynamicValueRenderers },
      { provide: VERSATILE_FORM_CONTROL_DEFINITIONS, useValue: touchFormControlDefinitions },
      { provide: RegularStorageService, useExisting: ClubRegularStorageService },
      { provide: VERSATILE_LOAD_MORE_COMPONENT_DEFINITIONS, useValue: touchLoadMoreComponentsDefinitions },
      { provide: VERSATILE_MEMBER_COMPONENT_DEFINITIONS, useValue: touchMemberComponentDefinitions },
      { provide: VERSATILE_EVENT_COMPONENT_DEFINITIONS, useValue: touchEventComponentDefinitions },
      { provide: VERSATILE_TEAM_COMPONENT_DEFINITIONS, useValue: touchTeamComponentDefinitions },
      { provide: VERSATILE_POST_COMPONENT_DEFINITIONS, useValue: touchPostComponentDefinitions },
      { provide: VERSATILE_MAILING_COMPONENT_DEFINITIONS, useValue: touchMailingComponentDefinitions },
      { provide: VERSATILE_CONSENT_FORM_CONTROL_DEFINITIONS, useValue: consentControlDefinitions },
      { provide: VERSATILE_ENUMERATOR_FORM_CONTROL_DEFINITIONS, useValue: enumeratorControlDefinitions },
      {
        provide: DYNAMIC_FORMS_MODULE_CONFIGURATION,
        useValue: {
          googleRecaptchaV3Key: environment.recaptchaV3ApiKey,
          captchaScriptUrl: environment.captchaScriptUrl,
        } satisfies DynamicFormsModuleConfiguration,
      },
      { provide: DYNAMIC_VALUE_LIST_COMPONENTS, useValue: dynamicValueListComponents },
      { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/assets/graphics' } },
      { provide: REMOTE_ASSETS_CONFIGURATION, useValue: { url: environment.remoteAssetsUrl } },
      { provide: DEFAULT_COLOR_SCHEME, useValue: defaultColorScheme },

      { provide: ErrorHandler, useExisting: RootErrorHandler },
      ...[
        AppInitializationErrorHandler,
        ForbiddenRouteErrorHandler,
        environment.crashReportSettings.isEnabled ? CrashReportErrorHandler : ConsoleErrorHandler,
      ].map((handler) => ({ provide: PARTIAL_ERROR_HANDLERS, useExisting: handler, multi: true })),
      {
        provide: CRASH_REPORT_CONFIGURATION,
        useFactory: () => {
          const clubManager = inject(ClubManagerService);
          return { provideUserData: () => crashReportUserData(clubManager.selectedUserInClub$) };
        },
      },
    ],
  };
}
