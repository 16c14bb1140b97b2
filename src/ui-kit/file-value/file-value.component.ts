import { Component, inject, input } from '@angular/core';
import type { AttachedFile } from '@core/files/records/attached-file';
import { downloadsFiles } from '@kit/file-item/downloads-files';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { FilePreviewOpener } from './file-preview-opener';

/** A file that downloads at a tap. */
@Component({
  selector: 'qor-file-value',
  imports: [FileItemComponent],
  template: `
    @if (value(); as file) {
      <qor-file-item
        [fileFormatIcon]="file.fileFormatIcon"
        [name]="file.name"
        (fileDownload)="download(file)"
        (fileNameClick)="openPreview(file)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class FileValueComponent {
  readonly value = input<AttachedFile | null>();

  private readonly previews = inject(FilePreviewOpener, { optional: true });

  protected readonly download = downloadsFiles();

  protected openPreview({ file_id }: AttachedFile): void {
    if (file_id) this.previews?.openFilePreview(file_id);
  }
}
