import { EnvironmentInjector, Injectable, createEnvironmentInjector, importProvidersFrom, inject } from '@angular/core';
import type { FilePreviewOpener } from '@kit/file-value/file-preview-opener';

/** Brings the previews with the first file that is shown in one. */
@Injectable()
export class FilePreviewOpenerOnDemand implements FilePreviewOpener {
  private readonly injector = inject(EnvironmentInjector);
  private previews?: ReturnType<typeof this.load>;

  openFilePreview(fileId: number): void {
    this.previews ??= this.load();
    void this.previews.then((previews) => previews.openFilePreview(fileId));
  }

  private async load() {
    const [{ FilesPreviewModule }, { FilesPreviewService }] = await Promise.all([
      import('@features/documents/preview/files-preview.module'),
      import('@features/documents/preview/files-preview.service'),
    ]);
    return createEnvironmentInjector([importProvidersFrom(FilesPreviewModule)], this.injector).get(FilesPreviewService);
  }
}
