import { Component, input, linkedSignal, output, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { FileRelationType } from '@core/files/file-relation-type';
import { MimeTypeGroup } from '@core/files/mime-type';
import { stripFileExtension } from '@core/files/strip-file-extension';
import { FileUploadControlShellComponent } from '@forms/controls/file-upload/file-upload-control-shell.component';
import type { UploadedFileEvent } from '@forms/controls/file-upload/versatile-file-upload-control.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { FlexContainerDragDropComponent } from './flex-container-drag-drop.component';
import { GalleryItemComponent } from './gallery-item.component';
import type { GalleryPicture } from './gallery-picture';

export const MAX_FILE_SIZE = 10 * 1024 ** 2;

/** Puts the pictures of a post together: added, taken out, and dragged into their order. */
@Component({
  selector: 'qor-gallery-upload',
  imports: [
    FileUploadControlShellComponent,
    FlexContainerDragDropComponent,
    FormsModule,
    GalleryItemComponent,
    TranslocoPipe,
    TypedTemplateDirective,
  ],
  template: `
    @if (images().length) {
      <qor-flex-container-drag-drop [itemRenderer]="picture" [items]="images()" />
      <ng-template let-image let-index="index" [qorTypedTpl]="pictureContext" #picture>
        <qor-gallery-item
          [allowRemove]="true"
          [file]="image.file"
          [imageId]="image.id"
          (removeClick)="deleteFile(index)"
        />
      </ng-template>
    }
    <qor-file-upload-control
      [allowedMimeTypes]="allowedTypes"
      [allowMultiple]="true"
      [allowRemove]="true"
      [description]="'modules.gallery/actions.upload_image.desc' | transloco"
      [fileType]="fileType"
      [maxFileSize]="maxFileSize"
      [ngModel]="listed()"
      [showFileList]="true"
      [title]="'modules.gallery/actions.upload_image.val' | transloco"
      [useImageEndpoint]="true"
      (fileUpload)="handleFileUpload($event)"
      (ngModelChange)="listed.set([])"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
    }
  `,
})
export class GalleryUploadComponent {
  /** Reordered in place, and replaced by a new list with every picture that is added. */
  readonly uploadedImages = input<GalleryPicture[]>([]);

  /** After each picture that was added or taken out; not after a new order. */
  readonly imagesListChange = output<GalleryPicture[]>();

  protected readonly images = linkedSignal(() => this.uploadedImages());
  /** The control lists only what is on its way or has failed: the rest stands above as pictures. */
  protected readonly listed = signal<number[]>([]);

  protected readonly pictureContext!: { $implicit: GalleryPicture; index: number };
  protected readonly maxFileSize = MAX_FILE_SIZE;
  protected readonly fileType = FileRelationType.boardPostAttachment;
  protected readonly allowedTypes = [MimeTypeGroup.image];

  protected handleFileUpload({ fileId, file }: UploadedFileEvent): void {
    const { name: filename } = file;
    this.change([...this.images(), { id: fileId, name: stripFileExtension(filename), filename, file }]);
  }

  protected deleteFile(index: number): void {
    this.change(this.images().filter((_, at) => at !== index));
  }

  private change(images: GalleryPicture[]): void {
    this.images.set(images);
    this.imagesListChange.emit(images);
  }
}
