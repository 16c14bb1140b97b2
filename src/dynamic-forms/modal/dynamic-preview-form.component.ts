import { Component, input } from '@angular/core';
import { DynamicFormSubmitMethod } from '../api/dynamic-form-submit-method';
import { DynamicFormComponent } from '../form/dynamic-form.component';
import type { TypedDynamicFormItem } from '../records/dynamic-form-item';

/** A form to try out: it behaves like any other, but it can't be sent. */
@Component({
  selector: 'qor-dynamic-preview-form',
  imports: [DynamicFormComponent],
  template: `
    <qor-dynamic-form
      [defaultLanguageId]="defaultLanguageId()"
      [enterHandler]="doNothing"
      [formId]="formId()"
      [items]="items()"
      [submitMethod]="submitMethod"
    />
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class DynamicPreviewFormComponent {
  readonly items = input<readonly TypedDynamicFormItem[] | null>();
  readonly formId = input<string | null>();
  readonly defaultLanguageId = input<string | null>();

  protected readonly submitMethod = DynamicFormSubmitMethod.create;
  protected readonly doNothing = (): void => undefined;
}
