import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Club } from '@core/records/club';
import { dialogOpener } from '@kit/dialog/dialog-opener';

@Injectable({ providedIn: 'root' })
export class ClubModalFormsService {
  private readonly open = dialogOpener();

  /** Speaks once the club stands there, in its own colours. */
  openClubInformationModal(
    club: Club,
    apiEnvironmentType?: string | null,
    presentingElement?: HTMLElement,
  ): Observable<void> {
    return this.open({
      title: 'modules.clubs/actions.show_club_contacts.val',
      load: () =>
        import('./club-information/club-information-modal-content.component').then(
          (m) => m.ClubInformationModalContentComponent,
        ),
      componentParams: { club, apiEnvironmentType },
      presentingElement,
    });
  }
}
