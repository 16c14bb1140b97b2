import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { dialogOpener } from '@kit/dialog/dialog-opener';

@Injectable()
export class ColorSchemeActionsService {
  private readonly open = dialogOpener();

  /** Speaks once the choices are shown. */
  openSetPreferredColorSchemeTypeModal(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'shared.color_scheme/labels.preferred_color_scheme.val',
      load: () =>
        import('./set-preferred-color-scheme-type-modal-content.component').then(
          (m) => m.SetPreferredColorSchemeTypeModalContentComponent,
        ),
      presentingElement,
    });
  }
}
