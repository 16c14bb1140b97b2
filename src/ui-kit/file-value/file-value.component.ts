import { Component, inject, input } from '@angular/core';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import type { AttachedFile } from '@core/files/records/attached-file';
import { FileItemComponent } from '@kit/file-item/file-item.component';
import { oneAtATime } from '@kit/loading/one-at-a-time';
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

  private readonly downloads = inject(DownloadsApiService);
  private readonly previews = inject(FilePreviewOpener, { optional: true });
  private readonly runOnce = oneAtATime();

  protected download({ file_id }: AttachedFile): void {
    if (file_id) this.runOnce(() => this.downloads.downloadFile(file_id));
  }

  protected openPreview({ file_id }: AttachedFile): void {
    if (file_id) this.previews?.openFilePreview(file_id);
  }
}
