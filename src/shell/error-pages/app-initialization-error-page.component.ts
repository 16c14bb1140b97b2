import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE } from '@core/errors/route-state-app-initialization-error-message';
import { RestartService } from '@core/platform/restart.service';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ErrorPageComponent } from './error-page.component';

/** The app could not start. The gateway's own words come first, when there are any. */
@Component({
  selector: 'qor-app-initialization-error-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="server-error"
      [title]="'shared/hints.app_initialization_failed.title' | transloco"
      [subTitle]="message ?? ('shared/hints.app_initialization_failed.desc' | transloco)"
      [button]="reloadPageButton"
    />
  `,
})
export class AppInitializationErrorPageComponent {
  private readonly router = inject(Router);
  private readonly restartService = inject(RestartService);

  protected readonly message = this.readMessage();
  protected readonly reloadPageButton: ResultPageButton = {
    title$: inject(TranslocoService).selectTranslate('shared/actions.try_again.val'),
    action: () => this.restartService.restart(),
  };

  /** The page was opened before anything could be shown, so its navigation may already have ended. */
  private readMessage(): string | null {
    const navigation = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    return (navigation?.extras.state?.[ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE] as string | undefined) ?? null;
  }
}
