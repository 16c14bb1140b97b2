import { Component, Input, computed, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import type { FileRelationType } from '@core/files/file-relation-type';
import { DocumentIdControlComponent } from '@features/documents/choosing/document-id-control.component';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import type {
  StoredFileEvent,
  UploadedFileEvent,
} from '@forms/controls/file-upload/versatile-file-upload-control.component';
import type { EventAttachment } from '../../records/event-attachment';
import { EventAttachmentType } from '../../records/event-attachment-type';

/** In bytes. */
export const MAX_ATTACHMENT_SIZE = 10 * 1024 * 1024;

export type AttachmentFactory = (
  data: Pick<EventAttachment, 'name' | 'filename' | 'relation_id'>,
  type: EventAttachmentType,
) => EventAttachment;

/** Documents of the club and files from the phone, as one list. */
@Component({
  selector: 'qor-attachments-control',
  imports: [DocumentIdControlComponent, FileUploadControlShellComponent, FormsModule, TranslocoPipe],
  template: `
    <qor-document-id-control
      mode="multiple"
      [label]="documentControlLabel"
      [labelOnTop]="true"
      [ngModel]="documentIds()"
      [ngModelOptions]="{ standalone: true }"
      [placeholder]="'modules.events/actions.add_attachments.val' | transloco"
      (ngModelChange)="handleDocumentsChange($event)"
    />
    @if (fileType) {
      <qor-file-upload-control
        [allowMultiple]="true"
        [allowOpen]="true"
        [allowRemove]="true"
        [fileType]="fileType"
        [maxFileSize]="maxFileSize"
        [ngModel]="fileIds()"
        [ngModelOptions]="{ standalone: true }"
        [showFileList]="true"
        (fileDelete)="handleFileDelete($event)"
        (fileUpload)="handleFileUpload($event)"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-3);
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: AttachmentsControlComponent, multi: true }],
})
export class AttachmentsControlComponent extends BaseVersatileFormControl<EventAttachment[]> {
  private readonly documents = viewChild.required(DocumentIdControlComponent);

  /** What uploaded files belong to. Without it there is nothing to upload. */
  @Input() fileType?: FileRelationType;
  @Input() documentControlLabel?: string | null;
  @Input() attachmentFactoryFn?: AttachmentFactory;

  protected override readonly isChosen = true;
  protected readonly maxFileSize = MAX_ATTACHMENT_SIZE;
  private readonly attachments = toSignal(this.value$);
  protected readonly documentIds = computed(() => idsOf(this.attachments(), EventAttachmentType.document));
  protected readonly fileIds = computed(() => idsOf(this.attachments(), EventAttachmentType.file));

  /** Documents and files are numbered apart. */
  protected handleDocumentsChange(ids: readonly number[] | null): void {
    const create = this.attachmentFactoryFn;
    if (!create) return;
    const files = ofType(this.value$.value, EventAttachmentType.file);
    const documents = ofType(this.value$.value, EventAttachmentType.document);
    const knownIds = documents.map(({ relation_id }) => relation_id);
    const added = (ids ?? [])
      .filter((id) => !knownIds.includes(id))
      .map((relation_id) => create({ relation_id, name: null, filename: null }, EventAttachmentType.document));
    const kept = documents.filter(({ relation_id }) => ids?.includes(Number(relation_id)));
    this.handleModelChange([...files, ...added, ...kept]);
  }

  protected handleFileUpload({ file, fileId }: UploadedFileEvent): void {
    const { name } = file;
    const attachment = this.attachmentFactoryFn?.(
      { name, filename: name, relation_id: fileId },
      EventAttachmentType.file,
    );
    if (attachment) this.handleModelChange([...(this.value$.value ?? []), attachment]);
  }

  protected handleFileDelete({ fileId }: StoredFileEvent): void {
    const isDeleted = (one: EventAttachment): boolean =>
      one.getFileType() === EventAttachmentType.file && one.relation_id === fileId;
    this.handleModelChange((this.value$.value ?? []).filter((one) => !isDeleted(one)));
  }

  protected override focusHandler(): void {
    this.documents().focus();
  }
}

const ofType = (attachments: readonly EventAttachment[] | null | undefined, type: EventAttachmentType) =>
  (attachments ?? []).filter((one) => one.getFileType() === type);

const idsOf = (attachments: readonly EventAttachment[] | null | undefined, type: EventAttachmentType): number[] =>
  ofType(attachments, type).map(({ relation_id }) => Number(relation_id));
