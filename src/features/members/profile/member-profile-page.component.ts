import { Component, DestroyRef, computed, inject, viewChild } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, switchMap, tap } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { joinUrl } from '@core/lib/join-url';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { DynamicReadonlyFormPageComponent } from '@dynamic-forms/readonly/dynamic-readonly-form-page.component';
import { ImagesModalFormsModule } from '@forms/controls/image-cropper/images-modal-forms.module';
import { ImagesModalFormsService } from '@forms/controls/image-cropper/images-modal-forms.service';
import { AlertComponent } from '@kit/alert/alert.component';
import { DetailItemContentDirective } from '@kit/detail-item/detail-item-templates';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { AuthService } from '@session/auth.service';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { MemberRepresentativesListComponent } from '../drawer/member-representatives-list.component';
import { ActiveMemberProfileHeroComponent } from '../hero/active-member-profile-hero.component';
import { MembersActionsService } from '../members-actions.service';
import { Member } from '../records/member';
import { MemberDuty, MemberDutyPriority } from '../records/member-duty';

/** In pixels. */
const SMALLEST_PHOTO = 300;

/** What the club knows about the acting member, and the ways to change it. */
@Component({
  selector: 'qor-member-profile-page',
  imports: [
    ActiveMemberProfileHeroComponent,
    AlertComponent,
    DetailItemComponent,
    DetailItemContentDirective,
    DynamicActionListComponent,
    DynamicReadonlyFormPageComponent,
    ImagesModalFormsModule,
    IonContent,
    ListHeadingComponent,
    LoadedComponent,
    MemberRepresentativesListComponent,
    MembersApiModule,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="titleId | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-active-member-profile-hero />
        @if (duty(); as duty) {
          <qor-alert qorAtom="warning" [heading]="duty.text" />
        }
        @if (actions().length) {
          <qor-dynamic-action-list [items]="actions()" />
        }
        @if (memberId(); as memberId) {
          <qor-dynamic-readonly-form-page
            [changed$]="memberChanged$"
            [formId]="'members/data_update/' + memberId"
            [hideFormTitle]="true"
          />
        }
        <qor-loaded [of]="member" />
        @if (member.value(); as member) {
          @if (member.profile_bio) {
            <section>
              <qor-list-heading>{{ 'modules.members/labels.bio.val' | transloco }}</qor-list-heading>
              <qor-detail-item [isClickable]="false">
                <p *qorDetailItemContent>{{ member.profile_bio }}</p>
              </qor-detail-item>
            </section>
          }
          <qor-member-representatives-list [member]="member" />
        }
      </qor-page-column>
    </ion-content>
  `,
  styles: `
    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    p {
      margin: 0;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class MemberProfilePageComponent {
  private readonly auth = inject(AuthService);
  private readonly members = inject(GeneralMembersApiService);
  private readonly images = inject(ImagesModalFormsService);
  private readonly translations = inject(TranslocoService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly titleId = MEMBERS_PAGE_IDS.generalMemberProfile;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;

  private readonly session = toSignal(this.auth.currentSession$);
  private readonly updatePage = toSignal(inject(PagesRegisterService).get(MEMBERS_PAGE_IDS.generalMemberProfileUpdate));
  protected readonly memberId = computed(() => this.session()?.active_member?.id);

  protected readonly memberChanged$ = inject(MembersActionsService).changesOf(this.memberId);
  protected readonly member = keepLoaded({
    params: this.memberId,
    load: (request, memberId) => this.members.getDrawerMember(memberId, request),
    announced$: this.memberChanged$,
    refreshable: this.refreshable,
  });

  protected readonly duty = computed(() => {
    const check = this.member.value()?.personal_data_check;
    if (!check?.isExpiringSoon) return null;
    const text = this.translations.translate<string>('modules.members/labels.upcoming_personal_data_check.val', {
      daysCount: check.validUntilDaysCount,
    });
    return new MemberDuty(text, MemberDutyPriority.warning);
  });

  protected readonly actions = computed(() => {
    const page = this.updatePage();
    return page ? this.actionsInApp(page.absolutePath) : this.actionsOnWeb();
  });

  constructor() {
    toObservable(this.refreshable)
      .pipe(
        switchMap((refreshable) => refreshable?.refreshSilent$ ?? EMPTY),
        switchMap(() => this.auth.checkCurrentSession()),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  private actionsInApp(link: string): DynamicActionListItem[] {
    const uploadPhoto: DynamicActionListItem = {
      type: 'dialog',
      label$: this.translations.selectTranslate<string>('shared/actions.upload_photo.val'),
      icon: { name: 'app-profile-photo' },
      action: () => this.handleUploadProfileImage(),
    };
    const canChangeImage = !!this.session()?.club?.configuration?.allow_member_change_image;
    return [...(canChangeImage ? [uploadPhoto] : []), this.editData({ type: 'pageLink', link })];
  }

  private actionsOnWeb(): DynamicActionListItem[] {
    const { club, active_member: member } = this.session() ?? {};
    if (!club?.baseUrl) return [];
    const link = joinUrl(club.baseUrl, 'profile/update') + (member ? `?mid=${member.id}` : '');
    return [this.editData({ type: 'externalLink', link })];
  }

  private editData(way: { type: 'pageLink' | 'externalLink'; link: string }): DynamicActionListItem {
    return {
      ...way,
      label$: this.translations.selectTranslate<string>('modules.members/actions.edit_profile.val'),
      icon: { name: 'app-member-edit' },
    };
  }

  private handleUploadProfileImage(): void {
    const member = this.member.value() ?? this.session()?.active_member;
    if (!member) return;
    this.images.openImageCropper(
      {
        formComponentParams: {
          minWidth: SMALLEST_PHOTO,
          minHeight: SMALLEST_PHOTO,
          hasAspectRatio: true,
          isCircle: true,
          isDeleteAvailable: !!member.image_id,
        },
        afterSubmit$: (image) =>
          this.members
            .updatePart(new Member({ id: member.id, image_id: image?.id ?? null }))
            .pipe(tap(({ image_id }) => this.showPhoto(image_id))),
      },
      this.outlet?.nativeEl,
    );
  }

  /** The head of the page and the tab follow the session. */
  private showPhoto(image_id: number | null | undefined): void {
    this.member.update((member) => changeRecord(member, { image_id: image_id ?? null }));
    this.auth
      .checkCurrentSession()
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}
