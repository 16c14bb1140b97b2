import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { FileRelationType } from '@core/files/file-relation-type';
import { FileSize } from '@core/files/file-size';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import type { Member } from '../records/member';
import { MemberHealthCheckup } from '../records/member-health-checkup';

/** The certificate of a medical check-up. What else is to be known about it is asked once it is there. */
@Component({
  selector: 'qor-health-checkup-upload-form',
  imports: [
    DateControlShellComponent,
    FileUploadControlShellComponent,
    FormsUiModule,
    TextareaControlComponent,
    TranslocoPipe,
  ],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-file-upload-control
        formControlName="file_id"
        [allowRemove]="true"
        [allowedMimeTypes]="allowedMimeTypes"
        [fileType]="fileType"
        [form]="this"
        [maxFileSize]="maxFileSize"
        [showFileList]="true"
      />
      @if (form.controls.file_id.value) {
        <qor-date-control
          formControlName="valid_from"
          [label]="'modules.members/medical_checkups.labels.document_date.val' | transloco"
          [labelOnTop]="true"
        />
        <qor-textarea-control
          formControlName="note"
          [label]="'shared/labels.note.val' | transloco"
          [labelOnTop]="true"
        />
      }
      <qor-form-errors />
    </form>
  `,
  styles: `
    form {
      margin-top: var(--qor-space-4);
    }
  `,
})
export class HealthCheckupUploadFormComponent extends BaseFormComponent<MemberHealthCheckup> {
  readonly member = input<Member | null>();

  readonly form = this.formBuilder.group({
    file_id: [null as number | null, Validators.required],
    valid_from: [null as Date | null, Validators.required],
    note: [null as string | null],
  });

  protected readonly fileType = FileRelationType.healthCheckup;
  protected readonly allowedMimeTypes = ['application/pdf', 'image/*'];
  protected readonly maxFileSize = FileSize._10MB;

  submitForm(): void {
    this.validateForm();
    const member = this.member();
    if (!this.form.valid || !member) return;
    const { file_id, valid_from, note } = this.form.getRawValue();
    this.emitValue(new MemberHealthCheckup({ member_id: member.id, file_id, validity: { from: valid_from }, note }));
  }
}
