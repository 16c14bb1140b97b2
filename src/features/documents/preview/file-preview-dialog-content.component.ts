import { Component, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { tap } from 'rxjs';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import { FilesApiModule } from '@core/files/api/files-api.module';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { ButtonComponent } from '@kit/button/button.component';
import { oneAtATime } from '@kit/loading/one-at-a-time';
import { ImagePreviewComponent } from './image-preview.component';
import { ObjectPreviewComponent } from './object-preview.component';

/** A file as far as it can be shown, and the way to download it. */
@Component({
  selector: 'qor-file-preview-dialog-content',
  imports: [ButtonComponent, FilesApiModule, ImagePreviewComponent, ObjectPreviewComponent, TranslocoPipe],
  template: `
    <div class="content">
      @if (useImagePreview() && objectUrl(); as url) {
        <qor-image-preview [objectUrl]="url" />
      } @else {
        <qor-object-preview [objectUrl]="objectUrl()" />
      }
    </div>
    <footer>
      <span>{{ 'modules.files/labels.file_preview_download.val' | transloco }}</span>
      <qor-button color="systemContrast" (click)="handleDownloadButtonClick()">{{
        'shared/actions.download.val' | transloco
      }}</qor-button>
    </footer>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
      padding: var(--qor-space-4);
    }

    .content {
      max-height: calc(80vh - 64px);
      overflow: auto;
    }

    @media (width >= 768px) {
      .content {
        max-height: calc(70vh - 64px);
      }
    }

    footer {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--qor-space-2) var(--qor-space-4);
      font-size: var(--qor-text-s);
    }

    span {
      flex: 1 1 12rem;
      color: var(--theme-color-medium-text);
    }
  `,
})
export class FilePreviewDialogContentComponent {
  private readonly downloads = inject(DownloadsApiService);
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF);
  private readonly run = oneAtATime();

  readonly useImagePreview = input(false);
  readonly objectUrl = input<string | null>();
  readonly fileId = input.required<number>();

  handleDownloadButtonClick(): void {
    this.run(() => this.downloads.downloadFile(this.fileId()).pipe(tap(() => this.dialog.close())));
  }
}
