/*
 * Draws the pull gesture and turns it into an output that carries a callback. When a pull starts,
 * the distance at which it takes effect is matched to the spinner's height; when it is released
 * far enough, the phone gives a light tap and refresh emits. From then on the refresher stays open
 * until a listener calls complete, so whoever takes the output has to call it, also after a
 * failure.
 */
import { Component, inject, output } from '@angular/core';
import { Haptics, ImpactStyle } from '@capacitor/haptics';
import { Config } from '@ionic/angular/common';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import type { RefresherAction } from './refresher-action';

/**
 * Reloads a page when its content is pulled down. It stands first in the page's `ion-content`, which carries
 * `qorRefreshable`. Pages may set `--custom-background`, `--custom-color` and `--custom-ios-padding-top`.
 */
@Component({
  selector: 'qor-refresher',
  imports: [IonRefresher, IonRefresherContent, IonSpinner],
  template: `
    <!-- Nobody pulls at a page that isn't drawn yet. -->
    @defer (on idle(500ms)) {
      <ion-refresher
        slot="fixed"
        [class.custom]="isIos"
        [pullMax]="200"
        (ionStart)="keepSpinnerInSight($event)"
        (ionRefresh)="handleRefresh(refresher)"
        #refresher
      >
        @if (isIos) {
          <div class="content"><ion-spinner /></div>
        } @else {
          <ion-refresher-content />
        }
      </ion-refresher>
    }
  `,
  host: { slot: 'fixed' },
  styles: `
    :host {
      display: contents;
    }

    /* The toolkit takes the disc's colours from steps that are too dark here. */
    ion-refresher-content {
      --ion-background-color-step-200: var(--theme-line);
      --ion-background-color-step-250: var(--theme-card);
    }

    .custom {
      height: calc(60px + var(--custom-ios-padding-top, 0px));
    }

    /* The toolkit's own styles for it can come a moment later, and its colour would cover the page until then. */
    .custom:not(.refresher-active) {
      display: none;
    }

    .content {
      position: relative;
      z-index: 0;
      padding: var(--custom-ios-padding-top, var(--qor-space-4)) var(--qor-space-4) var(--qor-space-4);
      text-align: center;

      /* Fills what a long pull uncovers above and below. */
      &::before {
        position: absolute;
        z-index: -1;
        inset: -50vh 0;
        background: var(--custom-background, var(--ion-color-base, transparent));
        content: '';
        pointer-events: none;
      }
    }

    ion-spinner {
      --color: var(--custom-color, var(--ion-color-contrast, var(--theme-color-medium-text)));
    }
  `,
})
export class RefresherComponent {
  readonly refresh = output<RefresherAction>();

  /**
   * Follows the toolkit's configured look, not the device. It decides between the spinner drawn
   * here and the toolkit's own content, and whether pullMin is changed.
   */
  protected readonly isIos = inject(Config).get('mode') === 'ios';

  /** While the page loads again, it stands just below the spinner. */
  protected keepSpinnerInSight({ target }: Event): void {
    const refresher = target as HTMLElement & Pick<IonRefresher, 'pullMin'>;
    // Measured at the start of a pull, because a page may add its own padding to the height. With
    // --custom-ios-padding-top at 20px the height is 60 + 20, "80px" is parsed to 80, and the pull
    // takes effect there. A height that parses to NaN or 0 keeps the present pullMin.
    if (this.isIos) refresher.pullMin = parseFloat(getComputedStyle(refresher).height) || refresher.pullMin;
  }

  protected handleRefresh(refresher: IonRefresher): void {
    // Nothing waits for the tap, and its failure is swallowed: a device that can't give one must
    // still reload.
    Haptics.impact({ style: ImpactStyle.Light }).catch(() => undefined);
    // The refresher's own promise is dropped, so that the callback returns nothing, as
    // RefresherAction asks.
    this.refresh.emit({ complete: () => void refresher.complete() });
  }
}
