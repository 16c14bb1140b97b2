import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, switchMap } from 'rxjs';
import { type DialogRef, DialogService } from '@core/platform/dialog.service';

@Injectable({ providedIn: 'root' })
export class MembershipInfoCardDialogService {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);

  openMembershipInfoDialog(memberId: number, presentingElement?: HTMLElement): Observable<DialogRef> {
    return defer(() => import('./membership-card-shell.component')).pipe(
      switchMap(({ MembershipCardShellComponent }) =>
        this.dialogs.openDialog<unknown>({
          title$: this.translations.selectTranslate<string>(
            'modules.members/membership.labels.membership_confirmation.val',
          ),
          componentData: { standaloneComponent: MembershipCardShellComponent },
          componentParams: { memberId },
          presentingElement,
        }),
      ),
    );
  }
}
