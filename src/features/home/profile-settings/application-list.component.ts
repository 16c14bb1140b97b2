import { Component, DestroyRef, inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, map, of } from 'rxjs';
import { helpLink } from '@core/help/help-link';
import { HELP_LINKS } from '@core/help/help-links';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PREFERENCES_PAGES } from '@core/pages/preferences-pages';
import { AboutMenuService } from '@core/platform/about-menu.service';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { AuthService } from '@session/auth.service';
import { AuditsModalFormsService } from '../push-test/audits-modal-forms.service';
import { StorageOperationsService } from '../storage-dump/storage-operations.service';
import { pageItem } from './page-item';

/** What concerns the app on this phone rather than the club. */
@Component({
  selector: 'qor-application-list',
  imports: [DynamicActionListComponent, TranslocoPipe],
  providers: [StorageOperationsService],
  template: `
    <qor-dynamic-action-list [heading]="'tarnfold_member_app/labels.app.val' | transloco" [items]="aboutAppItems" />
  `,
})
export class ApplicationListComponent {
  private readonly auditsModalFormsService = inject(AuditsModalFormsService);
  private readonly storageOperationsService = inject(StorageOperationsService);
  private readonly aboutMenu = inject(AboutMenuService);
  private readonly translations = inject(TranslocoService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);
  private readonly session$ = inject(AuthService).currentSession$;
  private readonly preferencesPage = inject(PagesRegisterService).getRawPage(PREFERENCES_PAGES.index.id);

  protected readonly aboutAppItems: readonly DynamicActionListItem[] = [
    ...(this.preferencesPage ? [pageItem(this.preferencesPage)] : []),
    {
      type: 'dialog',
      label$: this.text('modules.audits/push_notifications.actions.open_test.val'),
      icon: { name: 'app-notification-test' },
      action: () => this.handleTestPushNotificationsButtonClick(),
    },
    {
      type: 'dialog',
      label$: of('Storage Dump'),
      icon: { name: 'app-file' },
      isAvailable$: this.session$.pipe(
        map((session) => !!session?.environment && session.environment !== 'production'),
      ),
      action: () => this.handleStorageDumpButtonClick(),
    },
    {
      type: 'dialog',
      label$: this.text('tarnfold_member_app/labels.about_app.val'),
      icon: { name: 'app-qor' },
      action: () => this.listen(this.aboutMenu.openAboutMenu()),
    },
    {
      type: 'externalLink',
      label$: this.text('tarnfold_member_app/labels.help_videos.val'),
      icon: { name: 'computer-logo-youtube' },
      link: helpLink(HELP_LINKS.support.appTutorial),
    },
    {
      type: 'externalLink',
      label$: this.text('shared/labels.contact_support.val'),
      icon: { name: 'app-comment' },
      isAvailable$: this.session$.pipe(map((session) => session?.configuration?.is_external_support_enabled === true)),
      link: helpLink(HELP_LINKS.help.home),
    },
  ];

  private handleTestPushNotificationsButtonClick(): void {
    this.listen(this.auditsModalFormsService.openTestPushNotificationsModal(this.outlet?.nativeEl));
  }

  private handleStorageDumpButtonClick(): void {
    this.listen(this.storageOperationsService.openStorageDumpDialog$(this.outlet?.nativeEl));
  }

  private listen(dialog$: Observable<void>): void {
    dialog$.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe();
  }

  private text(key: string): Observable<string> {
    return this.translations.selectTranslate(key);
  }
}
