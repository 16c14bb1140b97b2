import { Component, input } from '@angular/core';
import type { DynamicFormConfiguration } from '../records/dynamic-form-configuration';
import { DynamicReadonlyFormContentComponent } from './dynamic-readonly-form-content.component';

/** The values of a form in a dialog, which has the title. */
@Component({
  selector: 'qor-dynamic-readonly-form',
  imports: [DynamicReadonlyFormContentComponent],
  template: `
    @if (dynamicFormConfiguration(); as configuration) {
      <qor-dynamic-readonly-form-content [dynamicFormConfiguration]="configuration" [hideFormTitle]="true" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class DynamicReadonlyFormComponent {
  readonly dynamicFormConfiguration = input<DynamicFormConfiguration | null>();
}
