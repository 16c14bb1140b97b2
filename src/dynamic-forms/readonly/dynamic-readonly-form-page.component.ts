import { Component, inject, input } from '@angular/core';
import { DynamicFormsApiModule } from '../api/dynamic-forms-api.module';
import { DynamicFormsApiService } from '../api/dynamic-forms-api.service';
import { loadForm } from '../page/load-form';
import { MissingFormComponent } from '../page/missing-form.component';
import { DynamicReadonlyFormContentComponent } from './dynamic-readonly-form-content.component';

/** Loads a form and shows its values. */
@Component({
  selector: 'qor-dynamic-readonly-form-page',
  imports: [DynamicFormsApiModule, DynamicReadonlyFormContentComponent, MissingFormComponent],
  template: `
    @let configuration = form().configuration;
    @if (form().hasFailed || configuration?.form?.error) {
      <qor-missing-form [form]="form()" (retried)="loadAgain()" />
    } @else {
      <qor-dynamic-readonly-form-content
        [dynamicFormConfiguration]="configuration"
        [hideFormTitle]="hideFormTitle()"
        [useNarrowLayout]="useNarrowLayout()"
      />
    }
  `,
})
export class DynamicReadonlyFormPageComponent {
  private readonly formsApi = inject(DynamicFormsApiService);

  readonly formId = input.required<string>();
  readonly hideFormTitle = input(false);
  readonly useNarrowLayout = input(false);

  private readonly loading = loadForm(this.formId, (formId) => this.formsApi.getFormData(formId, { isReadonly: true }));

  protected readonly form = this.loading.form;
  protected readonly loadAgain = this.loading.loadAgain;
}
