import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { dialogOpener } from '@kit/dialog/dialog-opener';

@Injectable()
export class I18nActionsService {
  private readonly open = dialogOpener();

  /** Speaks once the languages are shown. */
  openChangeLanguageModal(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'shared/labels.select_language.val',
      load: () =>
        import('./change-language-modal-content.component').then((m) => m.ChangeLanguageModalContentComponent),
      presentingElement,
    });
  }
}
