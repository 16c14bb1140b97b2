import { AsyncPipe } from '@angular/common';
import { Component, Input, viewChild } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { of } from 'rxjs';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { ModalFormDefaultFooterButtonsComponent } from '@forms/modal-form/modal-form-default-footer-buttons.component';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { ButtonComponent } from '@kit/button/button.component';

export interface LinkFormValue {
  content: string;
  href: string;
  openInNewWindow: boolean | null;
}

/** The user wants the text without its link. */
export interface LinkRemoval {
  deleteLink: true;
}

@Component({
  selector: 'qor-wysiwyg-link-form',
  imports: [
    AsyncPipe,
    ButtonComponent,
    CheckboxControlShellComponent,
    ModalFormDefaultFooterButtonsComponent,
    ModalFormFooterComponent,
    ReactiveFormsModule,
    TextControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-text-control
        #text
        formControlName="content"
        mobileKeyboardEnterKeyType="next"
        [label]="'shared.wysiwyg/labels.link_text.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-text-control
        autoCapitalize="off"
        controlType="url"
        formControlName="href"
        mobileKeyboardEnterKeyType="done"
        [label]="'shared.wysiwyg/labels.link_url.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-checkbox-control
        formControlName="openInNewWindow"
        [label]="'shared.wysiwyg/labels.open_in_new_window.val' | transloco"
      />
    </form>
    <qor-modal-form-footer>
      <qor-modal-form-default-footer-buttons />
      @if (isEditingForm) {
        <qor-button
          color="danger"
          [fill]="isBrowser ? 'transparent' : 'link'"
          [isDisabled]="isLoading$ | async"
          (click)="handleRemoveLink()"
          >{{ 'shared/actions.remove.val' | transloco }}</qor-button
        >
      }
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: block;
      margin: var(--qor-space-4);
    }

    form {
      display: grid;
      gap: var(--qor-space-3);
    }
  `,
})
export class WysiwygLinkFormComponent
  extends BaseFormComponent<LinkFormValue | LinkRemoval>
  implements ModalForm<LinkFormValue | LinkRemoval>
{
  private readonly text = viewChild.required<TextControlShellComponent>('text');

  /** There is a link already, which can also be removed. */
  @Input() isEditingForm = false;

  readonly form = this.formBuilder.group({
    content: ['', Validators.required],
    href: ['https://', Validators.required],
    openInNewWindow: [null as boolean | null],
  });

  protected readonly isLoading$ = this.modalFormProperties?.isLoading$ ?? of(false);

  setDefaults(defaults: Partial<LinkFormValue>): void {
    this.form.patchValue(defaults);
  }

  afterDialogOpen(): void {
    this.text().focus();
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const value = this.form.getRawValue() as LinkFormValue;
    this.emitValue({ ...value, href: withoutSecondScheme(value.href) });
  }

  handleRemoveLink(): void {
    this.emitValue({ deleteLink: true });
  }

  /** So little is quickly typed again: the dialog closes without a question. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }
}

/** Whoever pastes an address puts it behind the beginning that stands in the field. */
function withoutSecondScheme(address: string): string {
  return address.trim().replace(/^https?:\/\/\s*(?=(?:https?:\/\/|mailto:|tel:))/i, '');
}
