import { Component, DestroyRef, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, combineLatest, finalize, map, of, switchMap, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { AuthModalFormsService } from '@features/club-access/switching/auth-modal-forms.service';
import { EventModalFormsModule } from '@features/events/planning/event-modal-forms.module';
import { EventModalFormsService } from '@features/events/planning/event-modal-forms.service';
import { activeMemberId } from '@features/members/active-member-id';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { MembershipInfoCardDialogService } from '@features/members/membership-card/membership-info-card-dialog.service';
import { ReferralDialogModule } from '@features/members/referral/referral-dialog.module';
import { ReferralDialogService } from '@features/members/referral/referral-dialog.service';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

/** What members do from time to time, each in a dialog. */
@Component({
  selector: 'qor-dashboard-actions',
  imports: [DynamicActionListComponent, EventModalFormsModule, ReferralDialogModule, TranslocoPipe],
  template: `
    <qor-dynamic-action-list [heading]="'shared/labels.available_actions.val' | transloco" [items]="items" />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DashboardActionsComponent {
  private readonly translations = inject(TranslocoService);
  private readonly eventForms = inject(EventModalFormsService);
  private readonly modalForms = inject(AuthModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly members = inject(GeneralMembersApiService);
  private readonly referralDialog = inject(ReferralDialogService);
  private readonly membershipCard = inject(MembershipInfoCardDialogService);
  private readonly memberId = activeMemberId();
  private readonly tellFailure = tellsFailures();
  private readonly destroyRef = inject(DestroyRef);
  private readonly session$ = inject(AuthService).currentSession$;
  private readonly club$ = this.session$.pipe(map((session) => session?.club?.configuration));

  private isModalOpening = false;

  protected readonly items: readonly DynamicActionListItem[] = [
    {
      ...this.row('modules.events/actions.state_attendance_range.val', 'member-actions-v2-bulk-attendance'),
      isAvailable$: combineLatest([
        inject(GlobalPermissionsService).canActiveMember$({
          objectReferenceType: REFERENCE_TYPE.attendance,
          permissionType: 'access',
        }),
        this.club$,
      ]).pipe(map(([mayAccess, club]) => mayAccess && !!club?.isBulkAttendanceAllowed)),
      action: () => this.open(this.eventForms.openStateAttendanceForm({ presentingElement: this.outlet?.nativeEl })),
    },
    {
      ...this.row('modules.members/actions.invite_new_referral_member.val', 'member-actions-v2-invite-member'),
      isAvailable$: toObservable(this.memberId).pipe(switchMap((id) => (id ? this.hasReferralUrl(id) : of(false)))),
      action: () => this.open(this.referralDialog.openMemberReferralModal(this.outlet?.nativeEl)),
    },
    {
      ...this.row('modules.clubs/actions.show_club_contacts.val', 'member-actions-v2-club-info'),
      action: () => this.open(this.modalForms.openCurrentClubInformationModal(this.outlet?.nativeEl)),
    },
    {
      ...this.row('modules.members/membership.labels.membership_confirmation.val', 'app-membership-confirmation'),
      isAvailable$: this.club$.pipe(map((club) => !!club?.membership_confirmation_type)),
      action: () => this.openMembershipCard(),
    },
  ];

  /** The tiles have asked for the member already, so this costs no request. */
  private hasReferralUrl(memberId: number): Observable<boolean> {
    return this.members.getDrawerMember(memberId).pipe(
      map(({ referral_url }) => !!referral_url),
      catchError(() => of(false)),
    );
  }

  private openMembershipCard(): void {
    const memberId = this.memberId();
    if (memberId) this.open(this.membershipCard.openMembershipInfoDialog(memberId, this.outlet?.nativeEl));
  }

  private row(label: string, icon: string) {
    return { type: 'dialog' as const, label$: this.translations.selectTranslate<string>(label), icon: { name: icon } };
  }

  /** One at a time: people tap again while nothing shows yet. */
  private open(dialog$: Observable<unknown>): void {
    if (this.isModalOpening) return;
    this.isModalOpening = true;
    dialog$
      .pipe(
        take(1),
        finalize(() => (this.isModalOpening = false)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({ error: this.tellFailure });
  }
}
