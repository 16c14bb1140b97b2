/*
 * Builds a letter form from controls for replicated text, rich text, plain text, a yes-or-no
 * answer, an icon, a colour and uploads, and emits its value once valid. The submit button fires
 * ngSubmit, which leads to submitForm, and from there the value goes out through the base class.
 * The parent does the sending and reports it back through isSending. An address query containing
 * update=blur, read once at creation, makes controls commit their values on blur instead of on
 * change.
 */
import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { FileRelationType } from '@core/files/file-relation-type';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import { NullableBooleanSelectControl } from '@forms/controls/base-select/nullable-boolean-select-control.component';
import { SinglePresetColorControlShellComponent } from '@forms/controls/preset-color/single-preset-color-control-shell.component';
import { RemoteIconControlShellComponent } from '@forms/controls/remote-icon/remote-icon-control-shell.component';
import { DynamicReplicatedValueControlShellComponent } from '@forms/controls/replicated-value/dynamic-replicated-value-control-shell.component';
import { DEFAULT_WYSIWYG_EXTENSIONS } from '@forms/controls/rich-text/wysiwyg-extension';
import { WysiwygControlShellComponent } from '@forms/controls/rich-text/wysiwyg-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { GALLERY_LANGUAGES } from './gallery-languages';

/** All controls whose value takes a while to come about. */
@Component({
  selector: 'qor-gallery-letter-form',
  imports: [
    DynamicReplicatedValueControlShellComponent,
    FileUploadControlShellComponent,
    FormsUiModule,
    NullableBooleanSelectControl,
    RemoteIconControlShellComponent,
    SinglePresetColorControlShellComponent,
    TextareaControlComponent,
    WysiwygControlShellComponent,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-dynamic-replicated-value-control
        formControlName="title"
        [replicatedDynamicControlComponentConfiguration]="title"
        [replicationDefinitions]="languages"
      />
      <qor-wysiwyg-control label="Text" [extensions]="extensions" formControlName="content" />
      <qor-textarea-control label="Note for the coach" formControlName="note" />
      <qor-nullable-boolean-select-control label="Answer wanted" formControlName="answer" />
      <qor-remote-icon-control label="Icon" iconColor="#2563eb" formControlName="icon" />
      <qor-single-preset-color-control label="Colour" formControlName="color" />
      <qor-file-upload-control
        label="Attachments"
        formControlName="attachments"
        [allowMultiple]="true"
        [allowRemove]="true"
        [fileType]="attachment"
        [form]="this"
        [showFileList]="true"
      />
      <qor-file-upload-control
        label="Picture"
        title="Upload picture"
        formControlName="picture"
        [allowRemove]="true"
        [showFileList]="true"
        [useImageEndpoint]="true"
      />
      <qor-form-errors />
      <qor-submit-button label="Send" [loading]="isSending()" [useClubColors]="true" />
    </form>
  `,
  styles: `
    form {
      display: grid;
      gap: var(--qor-space-4);
      margin: var(--qor-space-4);
    }
  `,
})
export class LetterFormComponent extends BaseFormComponent {
  /**
   * Set by the parent while a request runs; it only drives the loading state of the submit button
   * and does not stop submitForm.
   */
  readonly isSending = input(false);

  /** Forms that the gateway describes take a value over only when its field is left. */
  readonly form = this.formBuilder.group(
    {
      title: [null as Record<string, string> | null, Validators.required],
      content: [null as string | null],
      note: [null as string | null],
      answer: [null as boolean | null],
      icon: [null as string | null],
      color: [null as string | null],
      attachments: [null as number[] | null],
      picture: [null as number | null],
    },
    { updateOn: location.search.includes('update=blur') ? 'blur' : 'change' },
  );

  /**
   * The replicationId of each entry becomes a key in the title, so a letter's title looks like {
   * cs: 'Tábor', en: 'Camp' }.
   */
  protected readonly languages = GALLERY_LANGUAGES;
  /**
   * The editor's extensions are passed in from here, so a form that wants another set can bind
   * another list.
   */
  protected readonly extensions = DEFAULT_WYSIWYG_EXTENSIONS;
  /**
   * Applies to the attachments alone; the picture upload goes through the image endpoint and is
   * given no file type.
   */
  protected readonly attachment = FileRelationType.secretariatRequestAttachment;
  /**
   * This is the configuration of the title's inner control, not its value. The value sits in the
   * form group under the same name, and the template uses both: formControlName refers to the
   * group, the bracketed input to this field.
   */
  protected readonly title = { component: TextControlShellComponent, componentStaticInputs: { label: 'Title' } };

  /**
   * Called by the form's ngSubmit. Title is the only control with a validator, so a letter with
   * just a title passes and its untouched fields go out as null.
   */
  submitForm(): void {
    // Has to run before the check below, which reads the outcome.
    this.validateForm();
    // An invalid form emits nothing, so the parent never starts a request for it. The form counts
    // as not valid also while it is disabled or an asynchronous validator is pending. The raw
    // value keeps controls that are disabled, so the emitted object has the same keys each time.
    if (this.form.valid) this.emitValue(this.form.getRawValue());
  }
}
