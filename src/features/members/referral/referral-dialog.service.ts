import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, defer, switchMap, take } from 'rxjs';
import { type DialogRef, DialogService } from '@core/platform/dialog.service';
import { LoadingService } from '@kit/loading/loading.service';
import { AuthService } from '@session/auth.service';
import { GeneralMembersApiService } from '../api/general-members-api.service';

/** Provided by `ReferralDialogModule`. */
@Injectable()
export class ReferralDialogService {
  private readonly auth = inject(AuthService);
  private readonly members = inject(GeneralMembersApiService);
  private readonly dialogs = inject(DialogService);
  private readonly loading = inject(LoadingService);
  private readonly translations = inject(TranslocoService);

  /** Opens nothing while nobody acts in the club. */
  openMemberReferralModal(presentingElement?: HTMLElement): Observable<DialogRef> {
    return defer(() => {
      const memberId = this.auth.currentSession$.value?.active_member?.id;
      return memberId ? this.loading.withLoading(this.members.getMemberReferralUrl(memberId).pipe(take(1))) : EMPTY;
    }).pipe(
      switchMap(async (referralUrl) => ({ referralUrl, ...(await import('./member-referral-modal.component')) })),
      switchMap(({ referralUrl, MemberReferralModalComponent }) =>
        this.dialogs.openDialog<unknown>({
          title$: this.translations.selectTranslate<string>('modules.members/actions.invite_new_referral_member.val'),
          componentData: { standaloneComponent: MemberReferralModalComponent },
          componentParams: { referralUrl },
          presentingElement,
        }),
      ),
    );
  }
}
