import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ButtonComponent } from '@kit/button/button.component';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import type { ResultPageButton } from './result-page-button';
import { VersatileResultPageComponent } from './versatile-result-page.component';

@Component({
  selector: 'qor-touch-result-page',
  imports: [
    AsyncPipe,
    ButtonComponent,
    IllustrationComponent,
    NgTemplateOutlet,
    RouterLink,
    StringTemplateOutletDirective,
  ],
  template: `
    <div class="page" [class.minimalistic]="useMinimalisticView">
      <div class="message">
        @if (illustration) {
          <qor-illustration [illustration]="illustration" [width]="useMinimalisticView ? '120px' : '250px'" />
        }
        @if (title) {
          <h1>{{ title }}</h1>
        }
        @if (subTitle) {
          <div class="sub-title">
            <ng-container *qorStringTemplateOutlet="subTitle">{{ subTitle }}</ng-container>
          </div>
        }
        <div class="buttons">
          @if (button) {
            <ng-container [ngTemplateOutlet]="resultButton" [ngTemplateOutletContext]="{ $implicit: button }" />
          }
          @for (link of links; track $index) {
            @if (link) {
              <ng-container
                [ngTemplateOutlet]="resultButton"
                [ngTemplateOutletContext]="{ $implicit: link, fill: 'link' }"
              />
            }
          }
        </div>
      </div>
    </div>

    <ng-template let-button let-fill="fill" #resultButton>
      <qor-button
        tabindex="-1"
        [color]="useMinimalisticView ? 'clubContrast' : 'club'"
        [fill]="fill || 'color'"
        [isLoading]="!!(button.isLoading$ | async)"
        [routerLink]="button.url || null"
        (click)="run(button)"
        >{{ button.title$ | async }}</qor-button
      >
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }

    .page {
      display: grid;
      min-height: 100%;
      padding: calc(var(--qor-space-5) + var(--ion-safe-area-top, 0px)) var(--qor-space-5)
        calc(var(--qor-space-6) + var(--ion-safe-area-bottom, 0px));
      place-items: center;
      text-align: center;
      text-wrap: balance;
    }

    .message {
      width: 100%;
      max-width: 22rem;
    }

    qor-illustration {
      max-width: 100%;
      color: var(--theme-color-secondary-text);
      fill: var(--theme-color-secondary-translucent-base);
      opacity: calc(1 - 0.25 * var(--theme-dark));
    }

    h1 {
      margin: var(--qor-space-2) 0 0;
      font-weight: 700;
      overflow-wrap: anywhere;
    }

    .sub-title {
      margin-top: var(--qor-space-2);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-l);
    }

    .buttons {
      display: grid;
      gap: var(--qor-space-2);
      margin-top: var(--qor-space-6);

      &:empty {
        display: none;
      }
    }

    /* In dialogs: a card on a panel in the club's colour. The panel darkens behind it, the texts keep their ground. */
    .minimalistic {
      background: linear-gradient(transparent, rgb(0 0 0 / 25%)) var(--theme-color-primary-fill);
      color: var(--theme-color-primary-on-fill);

      .message {
        padding: var(--qor-space-5) var(--qor-space-4);
        border: 1px solid color-mix(in srgb, currentcolor 20%, transparent);
        border-radius: var(--qor-radius-l);
        background: var(--theme-color-primary-fill);
        box-shadow: 0 8px 32px rgb(0 0 0 / 18%);
      }

      qor-illustration {
        color: inherit;
        fill: color-mix(in srgb, currentcolor 25%, transparent);
        opacity: 1;
      }

      .sub-title {
        margin-top: var(--qor-space-4);
        padding-top: var(--qor-space-4);
        border-top: 1px solid color-mix(in srgb, currentcolor 20%, transparent);
        color: inherit;
        font-size: inherit;
      }

      .buttons {
        margin-top: var(--qor-space-5);
      }
    }
  `,
})
export class TouchResultPageComponent extends VersatileResultPageComponent {
  /** With an address the button is a link, and nothing else. */
  protected run({ url, action }: ResultPageButton): void {
    if (!url) action?.();
  }
}
