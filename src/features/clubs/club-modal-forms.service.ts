import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, map, switchMap, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import type { Club } from '@core/records/club';

@Injectable({ providedIn: 'root' })
export class ClubModalFormsService {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);

  /** Speaks once the club stands there, in its own colours. */
  openClubInformationModal(
    club: Club,
    apiEnvironmentType?: string | null,
    presentingElement?: HTMLElement,
  ): Observable<void> {
    return defer(() => import('./club-information/club-information-modal-content.component')).pipe(
      switchMap(({ ClubInformationModalContentComponent }) =>
        this.dialogs.openDialog({
          title$: this.translations.selectTranslate<string>('modules.clubs/actions.show_club_contacts.val'),
          componentData: { standaloneComponent: ClubInformationModalContentComponent },
          componentParams: { club, apiEnvironmentType },
          presentingElement,
        }),
      ),
      take(1),
      map(() => undefined),
    );
  }
}
