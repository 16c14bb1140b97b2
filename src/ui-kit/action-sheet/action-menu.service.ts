import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { OneOverlayAWishService } from '@kit/overlay/one-overlay-a-wish.service';
import { ActionSheetController } from './action-sheet-controller';

export interface ActionMenuItem {
  /** The key of its text. */
  title: string;
  icon?: IconName;
  /** Takes something away. */
  isDanger?: boolean;
  run: () => void;
}

/** A menu at the bottom of the screen, which can always be left. */
@Injectable({ providedIn: 'root' })
export class ActionMenuService {
  private readonly actionSheets = inject(ActionSheetController);
  private readonly wishes = inject(OneOverlayAWishService);
  private readonly translations = inject(TranslocoService);
  private readonly graphicsUrl = inject(GRAPHICS_CONFIGURATION).deployUrl;

  /**
   * Speaks once the menu is shown. A choice runs when the menu has gone: with another dialog coming meanwhile the
   * toolkit would leave the page hidden from screen readers.
   *
   * @param leave the key of the last item, for menus in which "Cancel" means something else
   */
  open(header: string, items: readonly ActionMenuItem[], leave = 'shared/actions.abort.val'): Observable<void> {
    return this.wishes.open(header, async (watch) => {
      const sheet = await this.actionSheets.create({
        header,
        buttons: [
          ...items.map(({ title, icon, isDanger, run }) => ({
            text: this.translations.translate<string>(title),
            icon: icon && `${this.graphicsUrl}/icons/${icon}.svg`,
            cssClass: isDanger ? 'danger' : undefined,
            data: run,
          })),
          {
            text: this.translations.translate<string>(leave),
            icon: items.some(({ icon }) => icon) ? `${this.graphicsUrl}/icons/close.svg` : undefined,
            role: 'cancel',
          },
        ],
      });
      watch(sheet);
      void sheet.onDidDismiss<ActionMenuItem['run']>().then(({ data }) => data?.());
      await sheet.present();
    });
  }
}
