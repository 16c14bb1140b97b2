import { Component, DestroyRef, ElementRef, computed, inject, signal, viewChild } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, filter, finalize, switchMap } from 'rxjs';
import { joinUrl } from '@core/lib/join-url';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { returnsTo } from '@core/platform/app-returns';
import type { SessionCheckOptions } from '@core/platform/base-auth.service';
import { LocationService } from '@core/platform/location.service';
import { AuthActionsService } from '@features/club-access/switching/auth-actions.service';
import { SegmentsActionsService } from '@features/club-access/switching/segments-actions.service';
import { SwitchMemberHeaderComponent } from '@features/club-access/switching/switch-member-header.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import type { RefresherAction } from '@kit/refresher/refresher-action';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { AuthService } from '@session/auth.service';
import { isDataCheckRequired } from '@session/session-checks';
import { GeneralMemberDataUpdateFormComponent } from '../data-update/general-member-data-update-form.component';

/** The club's setting under which members check their data in the app. */
const CHECK_IN_APP = 2;

/** Holds members before the club until they have looked through their personal data. */
@Component({
  selector: 'qor-personal-data-check-guard-page',
  imports: [
    GeneralMemberDataUpdateFormComponent,
    IonContent,
    PageColumnComponent,
    RefreshableDirective,
    RefresherComponent,
    ResultPageComponent,
    SwitchMemberHeaderComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-switch-member-header [title]="'modules.members.pages/guard_personal_data_check.val' | transloco" />
    @if (isCheckedInApp()) {
      <ion-content color="light">
        <qor-page-column><qor-general-member-data-update-form /></qor-page-column>
      </ion-content>
    } @else {
      <ion-content color="light" qorRefreshable>
        <qor-refresher />
        <qor-result-page
          illustration="office-dualtone"
          [button]="webVersionButton"
          [links]="links()"
          [subTitle]="'modules.members.pages/hints.guard_personal_data_check.desc' | transloco"
          [title]="'modules.members.pages/guard_personal_data_check.val' | transloco"
        />
      </ion-content>
    }
  `,
})
export class PersonalDataCheckGuardPageComponent {
  private readonly auth = inject(AuthService);
  private readonly authActions = inject(AuthActionsService);
  private readonly segmentsActions = inject(SegmentsActionsService);
  private readonly location = inject(LocationService);
  private readonly translations = inject(TranslocoService);
  private readonly router = inject(Router);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);
  private readonly refreshable = viewChild(RefreshableDirective);

  private readonly session = toSignal(this.auth.currentSession$);
  private readonly isChecking = signal(false);
  private readonly isChecking$ = toObservable(this.isChecking);

  protected readonly isCheckedInApp = computed(
    () => this.session()?.club?.configuration?.enable_member_data_check === CHECK_IN_APP,
  );

  protected readonly webVersionButton = this.button('tarnfold_member_app/actions.go_to_web_version.val', () =>
    this.openClubInBrowser(),
  );
  private readonly tryAgainLink: ResultPageButton = {
    ...this.button('shared/actions.try_again.val', () => this.refreshCurrentSession()),
    isLoading$: this.isChecking$,
  };
  private readonly switchMemberLink = this.button('modules.auth/actions.switch_member.val', () =>
    this.segmentsActions.switchMemberOrClub(this.outlet?.nativeEl),
  );
  private readonly logoutLink = this.button('modules.auth/actions.logout.val', () =>
    this.authActions.logout().subscribe(),
  );
  protected readonly links = computed(() => [
    this.tryAgainLink,
    this.session()?.canSwitchMember ? this.switchMemberLink : this.logoutLink,
  ]);

  constructor() {
    toObservable(this.refreshable)
      .pipe(
        switchMap((refreshable) => refreshable?.refresh$ ?? EMPTY),
        takeUntilDestroyed(),
      )
      .subscribe((pull) => this.refreshCurrentSession({ pull }));
    // The check is done in the web version, which lies over the app. Who fills in the form here isn't called away.
    returnsTo(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement)
      .pipe(
        filter(() => !this.isCheckedInApp()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.refreshCurrentSession({ isAskedByUser: false }));
  }

  /** The member may have passed the check in the web version. */
  private refreshCurrentSession({
    isAskedByUser = true,
    pull,
  }: SessionCheckOptions & { pull?: RefresherAction } = {}): void {
    this.isChecking.set(true);
    this.auth
      .checkCurrentSession({ isAskedByUser })
      .pipe(
        finalize(() => {
          this.isChecking.set(false);
          pull?.complete();
        }),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe((session) => {
        if (session && !isDataCheckRequired(session)) void this.router.navigateByUrl('/', { replaceUrl: true });
      });
  }

  private openClubInBrowser(): void {
    const { club, active_member: member } = this.session() ?? {};
    if (club?.baseUrl) this.location.openLink(joinUrl(club.baseUrl, `login?mid=${member?.id}`), '_blank');
  }

  private button(text: string, action: () => void): ResultPageButton {
    return { title$: this.translations.selectTranslate<string>(text), action };
  }
}
