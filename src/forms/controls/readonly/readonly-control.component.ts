import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { VersatileReadonlyControlComponent } from './versatile-readonly-control.component';

/** Looks like a filled field, without being one. */
@Component({
  selector: 'qor-touch-readonly-control',
  imports: [AsyncPipe, IonFormControlWrapperComponent, StringTemplateOutletDirective],
  template: `
    <qor-ion-form-control-wrapper [baseFormControl]="this">
      @let value = value$ | async;
      <div class="readonly" [class.empty]="!value">
        @if (label) {
          <div class="label-text-wrapper">
            <span class="label-text">{{ label }}</span>
          </div>
        }
        <div class="value">
          <ng-container *qorStringTemplateOutlet="$any(value)">{{ value }}</ng-container>
        </div>
      </div>
    </qor-ion-form-control-wrapper>
  `,
  styles: `
    qor-ion-form-control-wrapper {
      --control-bottom-radius: var(--qor-radius-m);
      --control-line-color: transparent;
    }

    .readonly {
      display: flex;
      flex-direction: column;
      justify-content: center;
      min-height: max(56px, 3.5rem);
      padding: var(--qor-space-2) var(--qor-space-4);
      font-size: 1rem;
      overflow-wrap: anywhere;
      user-select: text;
    }

    .readonly:not(.empty) .label-text-wrapper {
      font-size: 0.75rem;
    }
  `,
})
export class ReadonlyControlComponent extends VersatileReadonlyControlComponent {
  /** There is nothing to focus. */
  protected override focusHandler(): void {
    return;
  }
}
