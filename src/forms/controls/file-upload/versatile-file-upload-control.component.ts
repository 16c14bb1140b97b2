import { Component, EventEmitter, Input, Output, type TemplateRef, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import type { CreatedFile } from '@core/files/api/files-api.service';
import type { FileRelationType } from '@core/files/file-relation-type';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { BaseFormComponent } from '@forms/form-base/base-form.component';

/** The ids of stored files: one, or a list of them. */
export type FileUploadValue = number | readonly number[];

export interface StoredFileEvent {
  fileId: number;
}

export interface UploadedFileEvent extends StoredFileEvent {
  file: File;
}

/** What every look of the file upload has in common. */
@Component({ selector: 'qor-versatile-file-upload-control', template: '' })
export abstract class VersatileFileUploadControlComponent extends BaseVersatileFormControl<FileUploadValue> {
  private readonly translations = inject(TranslocoService);

  @Input() override labelOnTop = true;
  @Input() title = this.translations.translate<string>('modules.files/actions.upload_file.val');
  /** For looks with a place to drop files on. */
  @Input() description = this.translations.translate<string>('modules.files/labels.drop_image.desc');
  /** What the files will belong to. */
  @Input() fileType?: FileRelationType;
  /** MIME types, or patterns such as "image/*". A phone lets the user choose any file. */
  @Input() allowedMimeTypes?: readonly string[] | null;
  @Input() isAllowedMimeTypesTextVisible = true;
  /** In bytes; a phone has a limit of its own. */
  @Input() maxFileSize?: number;
  @Input() showFileList = false;
  @Input() allowMultiple = false;
  @Input() allowRemove = false;
  @Input() allowOpen = true;
  /** Stores the files as pictures; the value then holds the ids of pictures. */
  @Input() useImageEndpoint = false;
  /** Gets what the gateway says about the fields of a new file. */
  @Input() form?: Pick<BaseFormComponent, 'parseApiValidationErrors'> | null;
  /** In place of the usual list; its context is the list of files. */
  @Input() fileListRenderer?: TemplateRef<unknown> | null;
  /** Takes the picked files instead of uploading them. */
  @Input() customUploadRequest?: ((file: File) => unknown) | null;
  /** In place of the usual record of a new file. */
  @Input() createFile?: ((file: File) => Observable<CreatedFile>) | null;

  @Output() readonly fileUpload = new EventEmitter<UploadedFileEvent>();
  @Output() readonly fileDelete = new EventEmitter<StoredFileEvent>();

  isValidMimeType(mimeType: string): boolean {
    const { allowedMimeTypes } = this;
    if (!allowedMimeTypes?.length || allowedMimeTypes.includes(mimeType)) return true;
    return (
      !!mimeType &&
      allowedMimeTypes.some((type) => type.includes('*') && new RegExp(type.replaceAll('*', '.*')).test(mimeType))
    );
  }
}
