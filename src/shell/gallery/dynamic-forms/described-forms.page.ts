import { JsonPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import type { Observable } from 'rxjs';
import { DynamicFormSubmitMethod } from '@dynamic-forms/api/dynamic-form-submit-method';
import { ModalDynamicFormModule } from '@dynamic-forms/modal/modal-dynamic-form.module';
import { ModalDynamicFormService } from '@dynamic-forms/modal/modal-dynamic-form.service';
import { DynamicReadonlyFormPageComponent } from '@dynamic-forms/readonly/dynamic-readonly-form-page.component';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { SafelyDeactivatedFormsService } from '@forms/safe-deactivation/safely-deactivated-forms.service';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const MEMBER = 101;

@Component({
  selector: 'qor-gallery-described-forms',
  imports: [
    ButtonComponent,
    DynamicReadonlyFormPageComponent,
    GalleryExampleComponent,
    JsonPipe,
    ModalDynamicFormModule,
  ],
  template: `
    <qor-gallery-example heading="In a dialog">
      @for (dialog of dialogs; track dialog.name) {
        <qor-button fill="outline" (click)="open(dialog.open)">{{ dialog.name }}</qor-button>
      }
      <output>{{ answer() | json }}</output>
    </qor-gallery-example>
    <qor-gallery-example heading="To read">
      <qor-dynamic-readonly-form-page [formId]="memberData" />
    </qor-gallery-example>
  `,
  styles: `
    qor-button {
      margin-block-end: var(--qor-space-2);
    }

    output {
      font-size: var(--qor-text-s);
      overflow-wrap: anywhere;
      white-space: pre-wrap;
    }
  `,
  // As in a member's part of the app, where forms ask before they close.
  providers: [SafelyDeactivatedFormsService, ModalFormService, ModalDynamicFormService],
})
export class DescribedFormsPage {
  private readonly forms = inject(ModalDynamicFormService);

  protected readonly memberData = `members/custom_data/${MEMBER}`;
  protected readonly answer = signal<unknown>(undefined);
  protected readonly dialogs = [
    {
      name: 'New member',
      open: () =>
        this.forms.openDynamicForm({
          formId: 'members/create/',
          submitMethod: DynamicFormSubmitMethod.create,
          defaultFormValue: { first_name: 'Emily', last_name: 'Hartley' },
        }),
    },
    { name: 'Member data', open: () => this.forms.openDynamicReadonlyForm({ formId: this.memberData }) },
    {
      name: 'A form to try out',
      open: () => this.forms.openDynamicForm({ formId: this.memberData, submitMethod: DynamicFormSubmitMethod.update }),
    },
  ];

  protected open(openForm: () => Observable<unknown>): void {
    openForm().subscribe((answer) => this.answer.set(answer));
  }
}
