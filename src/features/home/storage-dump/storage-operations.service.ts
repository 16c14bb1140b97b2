import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { dialogOpener } from '@kit/dialog/dialog-opener';

@Injectable()
export class StorageOperationsService {
  private readonly open = dialogOpener();

  /** For those who build the app; speaks once the dialog stands. */
  openStorageDumpDialog$(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      load: () => import('./storage-dump-dialog-content.component').then((m) => m.StorageDumpDialogContentComponent),
      presentingElement,
    });
  }
}
