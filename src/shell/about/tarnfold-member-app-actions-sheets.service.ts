import { Injectable, inject } from '@angular/core';
import type { ActionSheetButton } from '@ionic/core/components';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, switchMap, take } from 'rxjs';
import { APP_VERSION } from '@core/environment/app-version.token';
import { helpLink } from '@core/help/help-link';
import { HELP_LINKS } from '@core/help/help-links';
import { SUPPORT_CONTACTS } from '@core/help/support-contacts';
import type { AboutMenuService } from '@core/platform/about-menu.service';
import { ConfirmService } from '@core/platform/confirm.service';
import { LocationService } from '@core/platform/location.service';
import { RestartService } from '@core/platform/restart.service';
import { ActionSheetController } from '@kit/action-sheet/action-sheet-controller';
import { OneOverlayAWishService } from '@kit/overlay/one-overlay-a-wish.service';
import { TarnfoldMemberAppCacheManagerService } from '../start-up/tarnfold-member-app-cache-manager.service';

@Injectable({ providedIn: 'root' })
export class TarnfoldMemberAppActionsSheetsService implements AboutMenuService {
  private readonly actionSheets = inject(ActionSheetController);
  private readonly wishes = inject(OneOverlayAWishService);
  private readonly translations = inject(TranslocoService);
  private readonly appVersion = inject(APP_VERSION);
  private readonly location = inject(LocationService);
  private readonly confirmService = inject(ConfirmService);
  private readonly cacheManager = inject(TarnfoldMemberAppCacheManagerService);
  private readonly restartService = inject(RestartService);

  private readonly links = {
    'tarnfold_member_app/labels.help_videos.val': helpLink(HELP_LINKS.support.appTutorial),
    'shared/labels.release_notes.val': helpLink(HELP_LINKS.web.appReleaseNotes),
    'shared/labels.developer_site.val': helpLink(HELP_LINKS.web.home),
    'shared/labels.contact_support.val': `mailto:${SUPPORT_CONTACTS.support}`,
  };

  openAboutMenu(): Observable<void> {
    return this.wishes.open(TarnfoldMemberAppActionsSheetsService, async (watch) => {
      const sheet = await this.actionSheets.create({
        header: `${this.translations.translate('shared/labels.current_version.val')} ${this.appVersion.full}`,
        buttons: [
          ...Object.entries(this.links).map(([key, url]) =>
            this.button(key, { handler: () => this.location.openLink(url, '_blank') }),
          ),
          this.button('tarnfold_member_app/actions.clear_cache.val', { handler: () => this.clearCache() }),
          this.button('shared/actions.back.val', { role: 'cancel' }),
        ],
      });
      watch(sheet);
      await sheet.present();
    });
  }

  private button(key: string, button: ActionSheetButton): ActionSheetButton {
    return { text: this.translations.translate(key), ...button };
  }

  private clearCache(): void {
    this.confirmService
      .confirm({
        message: 'tarnfold_member_app/actions.clear_cache.val',
        description: 'tarnfold_member_app/actions.clear_cache.desc',
      })
      .pipe(
        take(1),
        switchMap(() => this.cacheManager.clearAllFilesystemData()),
      )
      .subscribe(() => this.restartService.restart());
  }
}
