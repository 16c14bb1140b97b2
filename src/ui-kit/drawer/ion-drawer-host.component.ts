import { NgComponentOutlet } from '@angular/common';
import { Component, type Injector, Input, type Type } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** The inside of a sheet: any element, with its inputs. It scrolls once the sheet is as high as it can be. */
@Component({
  selector: 'qor-ion-drawer-host',
  imports: [IonContent, NgComponentOutlet],
  template: `
    <ion-content>
      @if (contentComponent) {
        <ng-container
          [ngComponentOutlet]="contentComponent"
          [ngComponentOutletInputs]="inputs"
          [ngComponentOutletInjector]="injector"
        />
      }
    </ion-content>
  `,
})
export class IonDrawerHostComponent {
  @Input() inputs?: Record<string, unknown>;
  @Input() injector?: Injector;
  @Input() contentComponent?: Type<unknown>;
}
