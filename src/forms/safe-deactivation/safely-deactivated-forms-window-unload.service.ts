import { isPlatformBrowser } from '@angular/common';
import { DOCUMENT, DestroyRef, Injectable, PLATFORM_ID, inject } from '@angular/core';
import { DOWNLOAD_LINK_KEY, LINK_DATASET_TYPE_KEY } from '@core/files/download-link-key';
import { SafelyDeactivatedFormsService } from './safely-deactivated-forms.service';

/** Lets a desktop browser ask before its window closes over a touched form. */
@Injectable()
export class SafelyDeactivatedFormsWindowUnloadService {
  private readonly document = inject(DOCUMENT);
  private readonly forms = inject(SafelyDeactivatedFormsService);

  constructor() {
    const window = this.document.defaultView;
    if (!window || !isPlatformBrowser(inject(PLATFORM_ID))) return;
    const listener = (event: BeforeUnloadEvent): void => this.handleUnload(event);
    window.addEventListener('beforeunload', listener, { capture: true });
    inject(DestroyRef).onDestroy(() => window.removeEventListener('beforeunload', listener, { capture: true }));
  }

  private handleUnload(event: BeforeUnloadEvent): void {
    // Browsers report a download as an unload, too. The question below takes the focus away, so look first.
    const { dataset } = (this.document.activeElement ?? {}) as Partial<HTMLElement>;
    const isDownload = dataset?.[LINK_DATASET_TYPE_KEY] === DOWNLOAD_LINK_KEY;
    if (this.forms.canDeactivate() || isDownload) return;
    event.preventDefault();
    event.returnValue = '';
  }
}
