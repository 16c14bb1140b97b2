import { Component } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import { VersatileCardLinkComponent } from './versatile-card-link.component';

@Component({
  selector: 'qor-touch-card-link',
  imports: [ButtonComponent],
  template: `<qor-button color="systemContrast">{{ text }}</qor-button>`,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class TouchCardLinkComponent extends VersatileCardLinkComponent {}
