import { Component } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import type { ButtonColor, ButtonFill } from '@kit/button/versatile-button.component';
import { CardLinkComponent } from '@kit/card-link/card-link.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const FILLS: readonly ButtonFill[] = ['color', 'outline', 'link'];
const COLORS: readonly ButtonColor[] = ['club', 'danger', 'success', 'systemContrast', 'clubContrast'];

@Component({
  selector: 'qor-gallery-buttons',
  imports: [ButtonComponent, CardLinkComponent, GalleryExampleComponent],
  template: `
    @for (color of colors; track color) {
      <qor-gallery-example [heading]="color" [class.on-club-color]="color === 'clubContrast'">
        <div class="row">
          @for (fill of fills; track fill) {
            <qor-button [color]="color" [fill]="fill">{{ fill }}</qor-button>
          }
        </div>
      </qor-gallery-example>
    }

    <qor-gallery-example heading="Loading, disabled, small">
      <div class="row">
        <qor-button [isLoading]="true">Save</qor-button>
        <qor-button [isDisabled]="true">Save</qor-button>
        <qor-button size="small">Save</qor-button>
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="A long text">
      <qor-button>Confirm the attendance of the whole under-sevens team</qor-button>
    </qor-gallery-example>

    <qor-gallery-example heading="Card link"><qor-card-link text="Create an event" /></qor-gallery-example>
  `,
  styles: `
    .row {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 6.5em), 1fr));
      align-items: center;
      gap: var(--qor-space-2);
    }

    .on-club-color {
      background: var(--theme-color-primary-fill);
      --theme-color-medium-text: var(--theme-color-primary-on-fill);
    }
  `,
})
export class ButtonsPage {
  protected readonly fills = FILLS;
  protected readonly colors = COLORS;
}
