import { DOCUMENT, EnvironmentInjector, ErrorHandler, Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { SplashScreen } from '@capacitor/splash-screen';
import { Platform } from '@ionic/angular/common';
import { type Observable, defer, firstValueFrom } from 'rxjs';
import { AppInitializationError } from '@core/errors/app-initialization-error';
import { DebugError } from '@core/errors/debug-error';
import { ANSWER_LIMIT } from '@core/http/answer-limit';
import { ExtraTranslationsVariablesService } from '@core/i18n/extra-translations-variables.service';
import { I18nService } from '@core/i18n/i18n.service';
import { MobileAppCurrentService } from '@core/mobile-app/mobile-app-current.service';
import { within } from '@core/lib/within';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { ViewportService } from '@core/platform/viewport.service';
import { clubTranslationVariables } from '@core/records/club-translation-variables';
import type { DashboardPageComponent } from '@features/home/dashboard/dashboard-page.component';
import { ActionsTriggerService } from '@features/inbox/api/actions-trigger.service';
import { IonColorSchemeDataAccessService } from '@kit/color-scheme/ion-color-scheme-data-access.service';
import { IonColorSchemeService } from '@kit/color-scheme/ion-color-scheme.service';
import { AuthService } from '@session/auth.service';
import { LatestUsedUserInClubService } from '@session/storage/latest-used-user-in-club.service';
import { UsersInClubsMigrationService } from '@session/storage/users-in-clubs-migration.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { DeeplinksService } from '../links/deeplinks.service';
import { AfterStartService } from './after-start.service';
import { type LoginChoice, LoginChoiceService } from './login-choice.service';
import { ScheduledActionsRunnerService } from './scheduled-actions-runner.service';
import { TarnfoldMemberAppCacheManagerService } from './tarnfold-member-app-cache-manager.service';

/**
 * Milliseconds. A step that takes longer has failed: nothing keeps the user behind the splash screen. Requests give up
 * earlier, so that their step can deal with it first.
 */
const STEP_LIMIT = ANSWER_LIMIT + 5000;

/** Everything that has to happen before the first page, step by step. Runs once a page load. */
@Injectable({ providedIn: 'root' })
export class ApplicationInitializationService {
  private readonly injector = inject(EnvironmentInjector);
  private readonly document = inject(DOCUMENT);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly platform = inject(Platform);
  private readonly migration = inject(UsersInClubsMigrationService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly i18n = inject(I18nService);
  private readonly colorSchemePreference = inject(IonColorSchemeDataAccessService);
  private readonly colorScheme = inject(IonColorSchemeService);
  private readonly viewport = inject(ViewportService);
  private readonly afterStart = inject(AfterStartService);
  private readonly cacheManager = inject(TarnfoldMemberAppCacheManagerService);
  private readonly mobileApp = inject(MobileAppCurrentService);
  private readonly pushNotifications = inject(PushNotificationsService);
  private readonly deeplinks = inject(DeeplinksService);
  private readonly loginChoice = inject(LoginChoiceService);
  private readonly latestUsedLogin = inject(LatestUsedUserInClubService);
  private readonly auth = inject(AuthService);
  private readonly scheduledActions = inject(ScheduledActionsRunnerService);
  private readonly translationVariables = inject(ExtraTranslationsVariablesService);
  private readonly actionsTrigger = inject(ActionsTriggerService);

  /** Speaks once when the first page can be shown: that of the address, or the start-up error page. */
  initialize(): Observable<void> {
    return defer(async () => {
      try {
        await this.runSteps();
      } catch (error) {
        this.errorHandler.handleError(new AppInitializationError(error));
      }
      this.hideSplashScreen();
    });
  }

  /**
   * What needs nothing from another step begins at once: the session is asked for while the gateway still says whether the
   * app may start. The steps are waited for in their order, so the first one that fails decides what the user is told. The
   * app record comes behind the session, whose failure leads to another page and would cover what is said about it.
   */
  private async runSteps(): Promise<void> {
    await within(STEP_LIMIT, this.waitUntilNativePlatformIsReady());
    this.initializeGallerySettings();
    const customizations = begin(this.initializeUserPreferredCustomizations());
    const cache = begin(this.waitUntilCacheIsReady());
    const appCurrent = begin(this.initializeAppCurrent());
    const openTriggers = begin(this.initializeApplicationOpenTriggers());

    await within(STEP_LIMIT, this.migrateClubsToNewFormat());
    const homePage = this.fetchHomePage();
    await openTriggers;
    const login = begin(this.initializeClubManagerServices());
    await customizations;
    const choice = await login;
    this.askAhead(homePage).catch(() => undefined);
    await within(STEP_LIMIT, this.initializeAuthServices());
    await appCurrent;
    await within(STEP_LIMIT, this.executeScheduledActions(choice));
    await within(STEP_LIMIT, this.initializeClubSpecificTranslations());
    await within(STEP_LIMIT, this.triggerNotificationsUpdateAction());
    await cache;
  }

  private async waitUntilNativePlatformIsReady(): Promise<void> {
    await this.platform.ready();
  }

  /** Without its clubs the app can't open any page, so those that can't be read end the start here. */
  private async migrateClubsToNewFormat(): Promise<void> {
    await firstValueFrom(this.migration.migrate$());
    await firstValueFrom(this.usersInClubs.loadStoredUsedClubs$());
  }

  private async initializeUserPreferredCustomizations(): Promise<void> {
    await Promise.all([firstValueFrom(this.i18n.init()), this.applyPreferredColorScheme()]);
  }

  private async applyPreferredColorScheme(): Promise<void> {
    try {
      const preference = await firstValueFrom(this.colorSchemePreference.getUserPreferredColorSchemeType());
      this.colorScheme.setColorSchemeTypePreferenceCssClass(preference);
    } catch (originalError) {
      this.errorHandler.handleError(
        new DebugError('Setting preferred color scheme type failed during the initialization process', {
          originalError,
        }),
      );
    }
  }

  /** The slider's elements come to life whenever they are registered, so the first page doesn't wait for them. */
  private initializeGallerySettings(): void {
    this.afterStart.run(async () => (await import('swiper/element')).register());
    this.viewport.lockScreenOrientation();
  }

  private waitUntilCacheIsReady(): Promise<void> {
    return firstValueFrom(this.cacheManager.checkCacheStatus());
  }

  private initializeAppCurrent(): Promise<unknown> {
    return firstValueFrom(this.mobileApp.mobileAppCurrent$);
  }

  private initializeApplicationOpenTriggers(): Promise<unknown> {
    return Promise.all([
      firstValueFrom(this.pushNotifications.isInitialized$),
      firstValueFrom(this.deeplinks.isInitialized$),
    ]);
  }

  /** Most starts of a phone with a login end in its club: the code comes while the gateway still answers. */
  private async fetchHomePage(): Promise<typeof DashboardPageComponent | null> {
    try {
      if (!(await firstValueFrom(this.latestUsedLogin.getLatestUsedUserInClubId()))) return null;
      const [page] = await Promise.all([
        import('@features/home/dashboard/dashboard-page.component'),
        import('../in-club/club-segment.routes'),
      ]);
      return page.DashboardPageComponent;
    } catch {
      return null;
    }
  }

  /** What the home page needs first doesn't wait for the session. A login that acts for nobody yet can't ask. */
  private async askAhead(homePage: Promise<typeof DashboardPageComponent | null>): Promise<void> {
    if (this.document.location.pathname !== '/') return;
    const page = await homePage;
    if (await firstValueFrom(this.auth.getAccessToken())) page?.askAhead(this.injector);
  }

  private initializeClubManagerServices(): Promise<LoginChoice> {
    return this.loginChoice.selectLogin();
  }

  private async initializeAuthServices(): Promise<void> {
    this.auth.init();
    await firstValueFrom(this.auth.isInitialized$);
  }

  private async executeScheduledActions({ id, isLeftToNextStart }: LoginChoice): Promise<void> {
    if (!isLeftToNextStart) await this.scheduledActions.executeScheduledActions(id);
  }

  private async initializeClubSpecificTranslations(): Promise<void> {
    const session = await firstValueFrom(this.auth.currentSession$, { defaultValue: null });
    this.translationVariables.setExtraTranslationsVariables(clubTranslationVariables(session?.club));
  }

  /** A login that acts for nobody yet has no token to ask with. */
  private async triggerNotificationsUpdateAction(): Promise<void> {
    const accessToken = await firstValueFrom(this.auth.getAccessToken());
    if (accessToken) this.actionsTrigger.triggerGlobalNotificationsUpdateAction();
  }

  private hideSplashScreen(): void {
    if (Capacitor.isNativePlatform()) SplashScreen.hide().catch(() => undefined);
  }
}

/** A step that runs beside others. Its failure counts when it is waited for. */
function begin<T>(task: Promise<T>): Promise<T> {
  const outcome = within(STEP_LIMIT, task);
  outcome.catch(() => undefined);
  return outcome;
}
