import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { catchError, map, of, switchMap } from 'rxjs';
import { ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE } from '@core/errors/route-state-app-initialization-error-message';
import { ConfirmService } from '@core/platform/confirm.service';
import { RestartService } from '@core/platform/restart.service';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { StoredClubsService } from '@session/storage/stored-clubs.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { ErrorPageComponent } from './error-page.component';

const FAILED = {
  title: 'shared/hints.app_initialization_failed.title',
  desc: 'shared/hints.app_initialization_failed.desc',
};
const CLUBS_UNREADABLE = {
  title: 'tarnfold_member_app/hints.unreadable_clubs.title',
  desc: 'tarnfold_member_app/hints.unreadable_clubs.desc',
};

/** The app could not start. The gateway's own words come first, when there are any. */
@Component({
  selector: 'qor-app-initialization-error-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="server-error"
      [title]="hints().title | transloco"
      [subTitle]="message ?? (hints().desc | transloco)"
      [button]="reloadPageButton"
      [links]="links()"
    />
  `,
})
export class AppInitializationErrorPageComponent {
  private readonly router = inject(Router);
  private readonly restartService = inject(RestartService);
  private readonly storedClubs = inject(StoredClubsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly translations = inject(TranslocoService);

  /** The next start would end here again. */
  private readonly areClubsUnreadable = toSignal(
    inject(UsersInClubsService)
      .loadStoredClubs$()
      .pipe(
        map(() => false),
        catchError(() => of(true)),
      ),
  );

  protected readonly message = this.readMessage();
  protected readonly hints = computed(() => (this.areClubsUnreadable() ? CLUBS_UNREADABLE : FAILED));
  protected readonly links = computed(() => (this.areClubsUnreadable() ? [this.startAnewLink] : []));

  protected readonly reloadPageButton: ResultPageButton = {
    title$: this.translations.selectTranslate('shared/actions.try_again.val'),
    action: () => this.restartService.restart(),
  };
  private readonly startAnewLink: ResultPageButton = {
    title$: this.translations.selectTranslate('tarnfold_member_app/actions.start_from_beginning.val'),
    action: () => this.startAnew(),
  };

  private startAnew(): void {
    this.confirmService
      .confirm({
        message: 'tarnfold_member_app/actions.start_from_beginning.val',
        description: 'tarnfold_member_app/actions.start_from_beginning.desc',
      })
      .pipe(switchMap(() => this.storedClubs.removeAll$()))
      .subscribe(() => this.restartService.restart());
  }

  /** The page was opened before anything could be shown, so its navigation may already have ended. */
  private readMessage(): string | null {
    const navigation = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    return (navigation?.extras.state?.[ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE] as string | undefined) ?? null;
  }
}
