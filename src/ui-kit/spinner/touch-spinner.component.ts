/*
 * Draws Ionic's crescent for every `variant` and `size`, hidden from screen readers; zero line
 * height keeps text spacing from adding to its height.
 */
import { Component } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { VersatileSpinnerComponent } from './versatile-spinner.component';

@Component({
  selector: 'qor-touch-spinner',
  imports: [IonSpinner],
  template: `<ion-spinner class="loading-indicator" name="crescent" aria-hidden="true" />`,
  styles: `
    :host {
      display: block;
      line-height: 0;
    }
  `,
})
export class TouchSpinnerComponent extends VersatileSpinnerComponent {}
