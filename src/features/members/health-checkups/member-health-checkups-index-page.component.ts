import { Component, inject, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { ButtonComponent } from '@kit/button/button.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { activeMemberId } from '../active-member-id';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { ActiveMemberProfileItemComponent } from '../hero/active-member-profile-item.component';
import { MembersActionsService } from '../members-actions.service';
import type { Member } from '../records/member';
import { HealthCheckupStatusItemComponent } from './health-checkup-status-item.component';
import { IonMemberModalFormsModule, IonMemberModalFormsService } from './ion-member-modal-forms.service';
import { MemberHealthCheckupsFilesListComponent } from './member-health-checkups-files-list.component';

/** The medical check-up of the acting member: how it stands, the way to send a new one, and the earlier ones. */
@Component({
  selector: 'qor-member-health-checkups-index-page',
  imports: [
    ActiveMemberProfileItemComponent,
    ButtonComponent,
    HealthCheckupStatusItemComponent,
    IonContent,
    IonMemberModalFormsModule,
    LoadedComponent,
    MemberHealthCheckupsFilesListComponent,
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
        <qor-loaded [of]="member" />
        @if (member.value(); as member) {
          <qor-active-member-profile-item />
          <qor-health-checkup-status-item [member]="member" />
          @if (member.watch_health_checkup) {
            @if (member.has_health_checkup_pending) {
              <p>{{ 'modules.members/medical_checkups.labels.pending.desc' | transloco }}</p>
            } @else {
              <qor-button (click)="openUploadHealthCheckupForm(member)">{{
                'modules.members/medical_checkups.actions.upload.abbr' | transloco
              }}</qor-button>
            }
          }
          <qor-member-health-checkups-files-list [memberId]="member.id" />
        }
      </qor-page-column>
    </ion-content>
  `,
  styles: `
    p {
      margin: 0;
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
      text-align: center;
      text-wrap: balance;
    }
  `,
})
export class MemberHealthCheckupsIndexPageComponent {
  private readonly members = inject(GeneralMembersApiService);
  private readonly modalForms = inject(IonMemberModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  protected readonly titleId = MEMBERS_PAGE_IDS.generalMemberHealthCheckups;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;

  private readonly refreshable = viewChild(RefreshableDirective);
  private readonly memberId = activeMemberId();
  protected readonly member = keepLoaded({
    params: this.memberId,
    load: (request, memberId) => this.members.getSingle(memberId, request),
    announced$: inject(MembersActionsService).changesOf(this.memberId),
    refreshable: this.refreshable,
  });

  protected openUploadHealthCheckupForm(member: Member): void {
    this.modalForms
      .openCreateHealthCheckupSecretariatRequestForm(member, { presentingElement: this.outlet?.nativeEl })
      .subscribe();
  }
}
