import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FileRelationType } from '@core/files/file-relation-type';
import { stripFileExtension } from '@core/files/strip-file-extension';
import { DocumentIdControlComponent } from '@features/documents/choosing/document-id-control.component';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import type {
  StoredFileEvent,
  UploadedFileEvent,
} from '@forms/controls/file-upload/versatile-file-upload-control.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { EventAttachment } from '../../records/event-attachment';
import { EventAttachmentType } from '../../records/event-attachment-type';
import { MAX_ATTACHMENT_SIZE } from './attachments-control.component';

interface UploadedFile {
  id: number;
  name: string | null;
  filename: string | null;
}

/** The attachments of an event that stands. */
@Component({
  selector: 'qor-event-attachments-form',
  imports: [DocumentIdControlComponent, FileUploadControlShellComponent, FormsUiModule, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-document-id-control
        formControlName="documents"
        mode="multiple"
        [label]="'modules.events/actions.add_attachments.desc' | transloco"
        [labelOnTop]="true"
        [placeholder]="'modules.events/actions.add_attachments.val' | transloco"
      />
      <qor-file-upload-control
        formControlName="attachments"
        [allowMultiple]="true"
        [allowOpen]="true"
        [allowRemove]="true"
        [fileType]="fileType"
        [maxFileSize]="maxFileSize"
        [showFileList]="true"
        (fileDelete)="handleFileDelete($event)"
        (fileUpload)="handleFileUpload($event)"
      />
    </form>
  `,
})
export class EventAttachmentsFormComponent extends BaseFormComponent<EventAttachment[]> {
  readonly form = this.formBuilder.group({
    attachments: this.formBuilder.control<readonly number[]>([]),
    documents: this.formBuilder.control<readonly number[] | null>([]),
  });

  protected readonly fileType = FileRelationType.eventAttachment;
  protected readonly maxFileSize = MAX_ATTACHMENT_SIZE;
  private files: readonly UploadedFile[] = [];

  setDefaults(attachments: readonly EventAttachment[] | null | undefined): void {
    const ofType = (type: EventAttachmentType) => (attachments ?? []).filter((one) => one.getFileType() === type);
    this.files = ofType(EventAttachmentType.file).map(({ relation_id, name, filename }) => ({
      id: Number(relation_id),
      name: name || (filename ?? null),
      filename: filename ?? null,
    }));
    this.form.setValue({
      attachments: this.files.map(({ id }) => id),
      documents: ofType(EventAttachmentType.document).map(({ relation_id }) => Number(relation_id)),
    });
  }

  submitForm(): void {
    this.validateForm();
    if (this.form.valid) this.emitValue(this.getFormAttachments());
  }

  /** Files first, then documents. */
  getFormAttachments(): EventAttachment[] {
    const files = this.files.map(({ id, ...file }) => ({ ...file, type: EventAttachmentType.file, relation_id: id }));
    const documents = (this.form.value.documents ?? []).map((relation_id) => ({
      name: null,
      filename: null,
      type: EventAttachmentType.document,
      relation_id,
    }));
    return [...files, ...documents].map((data) => new EventAttachment(data));
  }

  protected handleFileUpload({ file: { name }, fileId }: UploadedFileEvent): void {
    this.files = [...this.files, { id: fileId, name: stripFileExtension(name), filename: name }];
    this.form.markAsTouched();
  }

  protected handleFileDelete({ fileId }: StoredFileEvent): void {
    this.files = this.files.filter(({ id }) => id !== fileId);
    this.form.markAsTouched();
  }
}
