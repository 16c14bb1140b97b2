import { Component, DestroyRef, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, distinctUntilChanged, finalize, map, of, switchMap } from 'rxjs';
import { removeQueryParam } from '@core/lib/remove-query-param';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { CLUB_MANAGER_PAGES } from '@core/pages/club-manager-pages';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { AboutMenuService } from '@core/platform/about-menu.service';
import { ManagementPagesListComponent } from '@features/administration/entry/management-pages-list.component';
import { AuthActionsService } from '@features/club-access/switching/auth-actions.service';
import { AuthModalFormsService } from '@features/club-access/switching/auth-modal-forms.service';
import { UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';
import { ActiveMemberProfileItemComponent } from '@features/members/hero/active-member-profile-item.component';
import { ButtonComponent } from '@kit/button/button.component';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { IllustrationComponent } from '@kit/illustration/illustration.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { PressableDirective } from '@kit/pressable/pressable.directive';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { ClubContentImagePlacement } from '../club-images/club-content-image-placement';
import { ClubContentImageModule } from '../club-images/club-content-image.module';
import { AuditsModalFormsService } from '../push-test/audits-modal-forms.service';
import { RecommendQorDialogService } from '../recommending/recommend-qor-dialog.service';
import { RecommendQorIonCardComponent } from '../recommending/recommend-qor-ion-card.component';
import { ApplicationListComponent } from './application-list.component';
import { MyPagesListComponent } from './my-pages-list.component';

/** Everything about the person and this phone: where members go when something has to be done. */
@Component({
  selector: 'qor-profile-settings-page',
  imports: [
    ActiveMemberProfileItemComponent,
    ApplicationListComponent,
    ButtonComponent,
    ClubContentImageModule,
    DynamicActionListComponent,
    IllustrationComponent,
    IonContent,
    ManagementPagesListComponent,
    MyPagesListComponent,
    PageColumnComponent,
    PageHeaderComponent,
    PressableDirective,
    RecommendQorIonCardComponent,
    RouterLink,
    TranslocoPipe,
  ],
  providers: [AuditsModalFormsService, RecommendQorDialogService],
  template: `
    <qor-page-header [title]="pageId | transloco" />
    <ion-content color="light">
      <qor-page-column>
        <qor-active-member-profile-item tabindex="-1" [routerLink]="profilePath" [showArrow]="true" />
        <qor-dynamic-action-list [items]="switchItems()" />
        <qor-my-pages-list />
        <qor-dynamic-action-list [heading]="session()?.club?.name" [items]="clubItems()" />
        <qor-management-pages-list />
        <qor-club-content-image *qorPlacement="placement" />
        @if (isRecommendQorAvailable()) {
          <qor-recommend-qor-ion-card qorPressable role="button" (click)="openRecommendDialog()" />
        }
        <qor-application-list />
        <qor-button color="danger" fill="link" (click)="handleLogoutButtonClick()">{{
          'modules.auth/actions.logout.val' | transloco
        }}</qor-button>
        <button
          type="button"
          [attr.aria-label]="'tarnfold_member_app/labels.about_app.val' | transloco"
          (click)="handleOpenAboutAppMenuButtonClick()"
        >
          <qor-illustration height="21px" illustration="logo-powered-by-qor" width="120px" />
        </button>
      </qor-page-column>
    </ion-content>
  `,
  styles: `
    qor-active-member-profile-item {
      cursor: pointer;
    }

    button {
      display: grid;
      place-items: center;
      min-height: var(--qor-touch-target);
      border: 0;
      background: none;
      color: inherit;
      opacity: 0.3;
    }
  `,
})
export class ProfileSettingsPageComponent {
  private readonly auth = inject(AuthService);
  private readonly authActions = inject(AuthActionsService);
  private readonly authModalForms = inject(AuthModalFormsService);
  private readonly auditsModalFormsService = inject(AuditsModalFormsService);
  private readonly recommendQorDialogService = inject(RecommendQorDialogService);
  private readonly aboutMenu = inject(AboutMenuService);
  private readonly unread = inject(UsersWsApiService);
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly pages = inject(PagesRegisterService);
  private readonly translations = inject(TranslocoService);
  private readonly router = inject(Router);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);

  private isModalOpening = false;

  protected readonly pageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
  protected readonly placement = ClubContentImagePlacement.GeneralProfileSettings;
  protected readonly profilePath = this.pages.getRawPage(MEMBERS_PAGE_IDS.generalMemberProfile)?.absolutePath;

  protected readonly session = toSignal(this.auth.currentSession$);
  protected readonly isRecommendQorAvailable = toSignal(this.recommendQorDialogService.isRecommendQorAvailable$);

  /** All that waits for the user's members, where there are several. */
  private readonly totalUserNotificationsCount = toSignal(
    this.auth.currentSession$.pipe(
      map((session) => (session?.members?.length ?? 0) > 1),
      distinctUntilChanged(),
      switchMap((hasSeveral) => (hasSeveral ? this.unread.userTotalCount$.pipe(catchError(() => of(0))) : of(0))),
    ),
  );

  private readonly myClubsItem: DynamicActionListItem = {
    type: 'pageLink',
    label$: this.text(CLUB_MANAGER_PAGES.index.id),
    icon: { name: 'app-club-manager' },
    link: this.pages.getRawPage(CLUB_MANAGER_PAGES.index.id)?.absolutePath,
    replaceRouterLinkUrl: true,
  };

  protected readonly switchItems = computed((): readonly DynamicActionListItem[] => [
    {
      type: 'dialog',
      label$: this.text('modules.auth/actions.switch_member.val'),
      icon: { name: 'app-user-switch' },
      badgeValue: this.totalUserNotificationsCount(),
      isAvailable$: this.authModalForms.canOpenSwitchMemberModal(),
      action: () => this.handleSwitchMemberButtonClick(),
    },
    this.myClubsItem,
  ]);

  private readonly aboutClubItem: DynamicActionListItem = {
    type: 'dialog',
    label$: this.text('shared/labels.club_information.val'),
    icon: { name: 'app-info-club' },
    action: () => this.handleAboutClubButtonClick(),
  };

  private readonly managementLink = computed(() => {
    const { club, active_member: member } = this.session() ?? {};
    return club && `${club.baseUrl}/management?mid=${member?.id}`;
  });

  protected readonly clubItems = computed((): readonly DynamicActionListItem[] => [
    this.aboutClubItem,
    {
      type: 'externalLink',
      label$: this.text('tarnfold/labels.management_segment.val'),
      icon: { name: 'app-web-qor-app-management' },
      link: this.managementLink(),
      isAvailable$: this.permissions.canActiveMemberAccessManagement$(),
    },
  ]);

  constructor() {
    inject(ActivatedRoute)
      .queryParamMap.pipe(takeUntilDestroyed())
      .subscribe((params) => {
        const isAsked = (name: string) => params.get(name) === 'true';
        void this.openAsAsked(isAsked('showSuccessNotificationTest'), isAsked('showRecommendQorDialog'));
      });
  }

  protected openRecommendDialog(): void {
    this.listen(this.recommendQorDialogService.openRecommendQorDialog(this.outlet?.nativeEl));
  }

  protected handleLogoutButtonClick(): void {
    this.authActions.logout().subscribe();
  }

  protected handleOpenAboutAppMenuButtonClick(): void {
    this.listen(this.aboutMenu.openAboutMenu());
  }

  private handleSwitchMemberButtonClick(): void {
    this.listen(this.authModalForms.openSwitchMemberModal(this.outlet?.nativeEl));
  }

  private handleAboutClubButtonClick(): void {
    this.openOnce(this.authModalForms.openCurrentClubInformationModal(this.outlet?.nativeEl));
  }

  private openNotificationSuccessfulModal(): void {
    this.openOnce(this.auditsModalFormsService.openTestPushNotificationsResponseModal(this.outlet?.nativeEl));
  }

  /** Tapped messages lead here with a wish in the address. It goes first, all at once, so that it is fulfilled once. */
  private async openAsAsked(isTestArrived: boolean, isProgrammeAsked: boolean): Promise<void> {
    if (!isTestArrived && !isProgrammeAsked) return;
    const withoutTest = removeQueryParam(this.router.url, 'showSuccessNotificationTest');
    await this.router.navigateByUrl(removeQueryParam(withoutTest, 'showRecommendQorDialog'), { replaceUrl: true });
    if (isTestArrived) this.openNotificationSuccessfulModal();
    if (isProgrammeAsked) this.openRecommendDialog();
  }

  /** People tap again while nothing shows yet. */
  private openOnce(dialog$: Observable<void>): void {
    if (this.isModalOpening) return;
    this.isModalOpening = true;
    this.listen(dialog$.pipe(finalize(() => (this.isModalOpening = false))));
  }

  private listen(dialog$: Observable<void>): void {
    dialog$.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe();
  }

  private text(key: string): Observable<string> {
    return this.translations.selectTranslate(key);
  }
}
