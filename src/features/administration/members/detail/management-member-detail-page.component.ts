import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { routeId } from '@core/pages/route-values';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withDeleted, withRelations } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { MemberDrawerComponent } from '@features/members/drawer/member-drawer.component';
import { MembersActionsService } from '@features/members/members-actions.service';
import type { Member } from '@features/members/records/member';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { ActivityLogsOpenDialogService } from '../../activity-logs/activity-logs-open-dialog.service';
import { runToEnd } from '../../run-to-end';
import { MemberModalFormsService } from '../actions/member-modal-forms.service';
import { MemberManagementModule } from '../member-management.module';

const WHAT_DECIDES = createDataGridOptions(
  withDeleted,
  withRelations(['representatives', 'has_access', 'invitations_count']),
);

/** One member, and what the club's staff can do for them. */
@Component({
  selector: 'qor-management-member-detail-page',
  imports: [
    DynamicActionListComponent,
    IonContent,
    LoadedComponent,
    MemberDrawerComponent,
    MemberManagementModule,
    PageColumnComponent,
    PageHeaderComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco" />
    <ion-content color="light">
      @if (memberId(); as memberId) {
        <qor-member-drawer [itemId]="memberId" />
      }
      <qor-page-column>
        <qor-loaded [of]="member" />
        @if (items().length) {
          <qor-dynamic-action-list [items]="items()" />
        }
      </qor-page-column>
    </ion-content>
  `,
  styles: `
    qor-member-drawer {
      max-width: 40rem;
      margin-inline: auto;
      padding-block-end: 0;
    }
  `,
})
export class ManagementMemberDetailPageComponent {
  private readonly members = inject(ManagementMembersApiService);
  private readonly modalForms = inject(MemberModalFormsService);
  private readonly activityLogs = inject(ActivityLogsOpenDialogService);
  private readonly translations = inject(TranslocoService);
  private readonly run = runToEnd();

  protected readonly pageId = MEMBERS_PAGE_IDS.managementMemberDetail;
  protected readonly parentPageId = MEMBERS_PAGE_IDS.managementMembersIndex;

  protected readonly memberId = routeId('memberId');

  protected readonly member = keepLoaded({
    params: this.memberId,
    load: (request, memberId) => this.members.getSingle(memberId, { ...request, options: WHAT_DECIDES }),
    announced$: inject(MembersActionsService).changesOf(this.memberId),
  });
  private readonly canReadLogs = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.activityLog,
      permissionType: 'read',
    }),
  );

  protected readonly items = computed((): readonly DynamicActionListItem[] => {
    const member = this.member.value();
    if (!member) return [];
    const isWritable = !member.isDeleted && member._permissions?.basic?.hasOwnPermission('write') === true;
    return [
      ...(isWritable ? this.createMemberItems(member) : []),
      ...(this.canReadLogs()
        ? [
            this.item('modules.activity_logs/actions.show_notifications_log.val', 'app-notification-not-active', () =>
              this.activityLogs.openNotificationsLogDialog(REFERENCE_TYPE.member, member.id),
            ),
          ]
        : []),
    ];
  });

  private createMemberItems(member: Member): DynamicActionListItem[] {
    const { modalForms } = this;
    const representativeIds = (member.representatives ?? []).map(({ id }) => id);
    const running = (open: () => Observable<unknown>) => () => this.run(open());
    return [
      ...(member.has_access
        ? []
        : [
            this.item(
              'modules.members/invitations.actions.invite_member.val',
              'member-actions-v2-invite-member',
              running(() => modalForms.openInviteMemberForm(member, undefined, { inviteFromManagement: true })),
            ),
          ]),
      this.item('modules.members/actions.pair_with_existing_representative.val', 'member-representative-author', () =>
        modalForms.openPairMemberWithExistingRepresentativeForm(member),
      ),
      this.item(
        'modules.members/actions.add_existing_member_as_representative.val',
        'add-member',
        running(() => modalForms.openAddExistingMemberAsRepresentativeForm(member.id, representativeIds)),
      ),
      this.item(
        'modules.members/medical_checkups.actions.upload.val',
        'app-health',
        running(() => modalForms.openUploadHealthCheckupForm(member, { uploadViaManagement: true })),
      ),
      this.item('shared/labels.internal_note.val', 'notes-book-text', () => modalForms.openInternalNoteForm(member)),
    ];
  }

  private item(label: string, name: IconName, action: () => void): DynamicActionListItem {
    return { type: 'dialog', label$: this.translations.selectTranslate<string>(label), icon: { name }, action };
  }
}
