import { Component, DestroyRef, inject, input } from '@angular/core';
import { take } from 'rxjs';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import type { AttachedFile } from '@core/files/records/attached-file';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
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

  private readonly downloads = inject(DownloadsApiService);
  private readonly previews = inject(FilePreviewOpener, { optional: true });
  private readonly destroyRef = inject(DestroyRef);

  protected download({ file_id }: AttachedFile): void {
    if (!file_id) return;
    this.downloads
      .downloadFile(file_id)
      .pipe(take(1), takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }

  protected openPreview({ file_id }: AttachedFile): void {
    if (file_id) this.previews?.openFilePreview(file_id);
  }
}
