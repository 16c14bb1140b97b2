import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { take } from 'rxjs';
import { FileRelationType } from '@core/files/file-relation-type';
import { FileSize } from '@core/files/file-size';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MemberHealthCheckup } from '@features/members/records/member-health-checkup';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';

/** The certificate of a check-up, and from when it is. */
@Component({
  selector: 'qor-create-health-checkup-form',
  imports: [DateControlShellComponent, FileUploadControlShellComponent, FormsUiModule, TranslocoPipe],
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
      @if (form.controls.from.enabled) {
        <qor-date-control
          formControlName="from"
          [label]="'modules.members/medical_checkups.labels.document_date.val' | transloco"
          [labelOnTop]="true"
          [disabledDate]="isInFuture"
        />
      }
      <qor-form-errors />
    </form>
  `,
})
export class CreateHealthCheckupFormComponent extends BaseFormComponent<MemberHealthCheckup> {
  readonly form = this.formBuilder.group({
    file_id: [null as number | null, Validators.required],
    from: this.formBuilder.control<Date | null>({ value: null, disabled: true }, Validators.required),
  });

  protected readonly fileType = FileRelationType.healthCheckup;
  protected readonly maxFileSize = FileSize._10MB;
  protected readonly allowedMimeTypes = ['image/jpeg', 'application/pdf', 'image/png'];
  protected readonly isInFuture = (date: Date) => date.getTime() > Date.now();

  constructor() {
    super();
    this.form.controls.file_id.valueChanges
      .pipe(take(1), takeUntilDestroyed())
      .subscribe(() => this.form.controls.from.enable());
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { file_id, from } = this.form.getRawValue();
    this.emitValue(new MemberHealthCheckup({ file_id, validity: { from } }));
  }
}
