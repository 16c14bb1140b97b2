import { Component, ElementRef, ViewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import { type ButtonColor, type ButtonFill, VersatileButtonComponent } from './versatile-button.component';

const TOOLKIT_FILLS: Readonly<Partial<Record<ButtonFill, 'clear' | 'solid'>>> = { link: 'clear', color: 'solid' };
const TOOLKIT_COLORS: Readonly<Partial<Record<ButtonColor, string>>> = { danger: 'danger', success: 'success' };

@Component({
  selector: 'qor-touch-button',
  imports: [IonButton, SpinnerComponent],
  template: `
    <ion-button
      #button
      expand="block"
      [fill]="toolkitFills[fill] ?? 'outline'"
      [color]="toolkitColors[color] ?? 'secondary'"
      [disabled]="isDisabled"
      [size]="$any(size)"
      [type]="type"
      [attr.tabindex]="allowTabIndex ? null : -1"
      [class.fill-white]="color === 'systemContrast'"
      [class.club-contrast]="color === 'clubContrast'"
      [class.link-color]="fill === 'link'"
      [class.is-loading]="isLoading"
      [class.size--small]="size === 'small'"
    >
      @if (isLoading) {
        <qor-spinner />
      }
      <span class="text-overflow button-content"><ng-content /></span>
    </ion-button>
  `,
  styles: `
    :host {
      display: block;
    }

    ion-button {
      --padding-top: 0;
      --padding-bottom: 0;

      min-height: var(--button-height, 2.8em);
      max-width: 100%;

      &.md {
        min-height: var(--button-height, 3em);
      }

      &.size--small {
        min-height: 2em;
        font-size: var(--qor-text-m);

        &.md {
          min-height: 2.2em;
        }
      }
    }

    /* A white button with a text in the club's colour, and the colours of the club's headers turned over. */
    ion-button.fill-white {
      --ion-color-base: var(--theme-card) !important;
      --ion-color-contrast: var(--theme-color-secondary-text) !important;
      --box-shadow: var(--theme-card-shadow);

      &:not(.button-solid) {
        --ion-color-base: var(--theme-color-secondary-text) !important;
        --ion-color-contrast: var(--ion-background-color) !important;
        --box-shadow: none;
      }
    }

    ion-button.club-contrast {
      --ion-color-base: var(--theme-color-primary-on-fill) !important;
      --ion-color-contrast: var(--theme-color-primary-fill) !important;
    }

    /* While it is pressed, such a button takes a hint of its text's colour; the club's own would hide the text. */
    ion-button.fill-white,
    ion-button.club-contrast {
      --custom-contrast-activated-opacity: 0.5;
      --ion-color-shade: color-mix(in srgb, var(--ion-color-contrast) 25%, var(--ion-color-base)) !important;

      &.button-solid.ios {
        --background-activated-opacity: var(--custom-contrast-activated-opacity);
      }
    }

    ion-button.link-color::part(native) {
      background: color-mix(in srgb, rgb(var(--ion-color-base-rgb)) calc(8% + 14% * var(--theme-dark)), transparent);
    }

    /* On a surface in the club's colour the text is enough; a second grey would only dim it. */
    ion-button.club-contrast.link-color::part(native) {
      background: none;
    }

    /* A long label, or one in large type, takes more lines before it is cut. */
    .text-overflow {
      display: -webkit-box;
      overflow: hidden;
      padding-block: 0.2em;
      line-height: 1.25;
      text-wrap: balance;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 4;
    }

    .is-loading .button-content {
      opacity: 0.3;
    }

    qor-spinner {
      --spinner-color: currentcolor;

      position: absolute;
    }
  `,
  // While it loads it isn't disabled as such: the focus would be lost. The shell keeps its clicks back.
  // The toolkit's element would take these over once and for all.
  host: { '[attr.aria-busy]': 'isLoading || null', '[attr.aria-disabled]': 'isLoading || null' },
})
export class TouchButtonComponent extends VersatileButtonComponent {
  @ViewChild('button', { read: ElementRef }) private readonly buttonElement?: ElementRef<HTMLElement>;

  protected readonly toolkitFills = TOOLKIT_FILLS;
  protected readonly toolkitColors = TOOLKIT_COLORS;

  protected focusHandler(): void {
    this.buttonElement?.nativeElement.shadowRoot?.querySelector('button')?.focus();
  }
}
