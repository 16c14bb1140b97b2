import { DestroyRef, Injectable, inject } from '@angular/core';
import { of } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { dialogOpener } from '@kit/dialog/dialog-opener';

/** Shows a document of the club over the page that names it. */
@Injectable()
export class DocumentsModalService {
  private readonly open = dialogOpener();
  private readonly destroyRef = inject(DestroyRef);

  openDocumentDialog(documentId: number, title: string, presentingElement?: HTMLElement): void {
    this.open({
      title: of(title),
      load: () => import('./document-dialog.component').then((m) => m.DocumentDialogComponent),
      componentParams: { documentId },
      presentingElement,
      useCustomLayout: true,
      width: '730px',
    })
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}
