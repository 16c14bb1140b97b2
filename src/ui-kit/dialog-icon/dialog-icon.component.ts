import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import type { IconName } from '@core/graphics/icon-name';
import { isAndroid } from '@core/lib/is-android';
import { IconComponent } from '@kit/icon/icon.component';

/** A round icon button in the header of a dialog. The dialog handles its click. */
@Component({
  selector: 'qor-dialog-icon',
  imports: [IconComponent, IonButton, IonSpinner],
  template: `
    @if (icon(); as icon) {
      <ion-button shape="round" [disabled]="isDisabled()" [attr.aria-label]="label()">
        @if (isLoading()) {
          <ion-spinner name="crescent" aria-hidden="true" />
        } @else {
          <qor-icon [icon]="icon" [width]="iconSize" />
        }
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
    }

    ion-button {
      --padding-start: 0;
      --padding-end: 0;

      width: calc(var(--qor-space-4) * 3);
      height: calc(var(--qor-space-4) * 3);
    }

    ion-spinner {
      --color: currentcolor;

      width: 20px;
    }
  `,
  host: { '[attr.aria-disabled]': 'isLoading() || null' },
})
export class DialogIconComponent {
  readonly icon = input<IconName | '' | null>();
  /** What the button does, for those who don't see the icon. */
  readonly label = input<string | null>();
  readonly isLoading = input(false);
  readonly isDisabled = input(false);

  protected readonly iconSize = isAndroid() ? '18px' : '16px';
}
