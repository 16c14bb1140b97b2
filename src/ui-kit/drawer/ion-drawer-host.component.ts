import { NgComponentOutlet } from '@angular/common';
import { Component, type Injector, Input, type Type } from '@angular/core';

/** The inside of a sheet: any element, with its inputs. */
@Component({
  selector: 'qor-ion-drawer-host',
  imports: [NgComponentOutlet],
  template: `
    @if (contentComponent) {
      <ng-container
        [ngComponentOutlet]="contentComponent"
        [ngComponentOutletInputs]="inputs"
        [ngComponentOutletInjector]="injector"
      />
    }
  `,
})
export class IonDrawerHostComponent {
  @Input() inputs?: Record<string, unknown>;
  @Input() injector?: Injector;
  @Input() contentComponent?: Type<unknown>;
}
