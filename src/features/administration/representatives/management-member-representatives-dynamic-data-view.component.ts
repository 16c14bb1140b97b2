import { Component, Injector, inject } from '@angular/core';
import { map, merge } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination, withRelations } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DynamicDataViewComponent } from '@data-grid/dynamic-data-view/dynamic-data-view.component';
import { DYNAMIC_DATA_VIEW, type DynamicDataViewOptions } from '@data-grid/dynamic-data-view/dynamic-data-view-options';
import {
  ALIAS_ALWAYS_VISIBLE_FIXED_CELLS,
  STATIC_CONTENT_VALUE_COMPONENT_CELLS,
} from '@data-grid/dynamic-grid/dynamic-data-grid-cells';
import { MemberRepresentativeActionsService } from '@features/members/member-representative-actions.service';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { ManagementMemberRepresentativeActionsService } from '../members/actions/management-member-representative-actions.service';
import { MemberModalFormsService } from '../members/actions/member-modal-forms.service';
import {
  type PersonAction,
  type PersonRow,
  changeLogAction,
  drawnFromRow,
  forWriters,
  openerDrawnFromRow,
} from '../people-data-view';
import { rowText, storedText } from '../row-text';
import { runToEnd } from '../run-to-end';
import { ManagementMemberRepresentativesDrawerOpenerCellComponent } from './management-member-representatives-drawer-opener-cell.component';
import { ManagementMemberRepresentativesExtraData } from './management-member-representatives-extra-data';
import { ManagementMemberRepresentativesFullnameCellComponent } from './management-member-representatives-fullname-cell.component';
import { ManagementMemberRepresentativesInternalNoteCellComponent } from './management-member-representatives-internal-note-cell.component';

/** A column that would open nothing stays away. */
const provideFixedCells = () =>
  inject(DrawersRegisterService).isDrawerRegistered(REFERENCE_TYPE.memberRepresentative)
    ? [openerDrawnFromRow(ManagementMemberRepresentativesDrawerOpenerCellComponent)]
    : [];

const extraOf = (row: PersonRow) => row.extra_data as ManagementMemberRepresentativesExtraData | undefined;
const membersOf = ({ properties }: PersonRow) => properties['members_count']?.value;

/** Everybody who acts for members of the club, for those who look after them. */
@Component({
  selector: 'qor-management-member-representatives-dynamic-data-view',
  imports: [DynamicDataViewComponent],
  providers: [
    { provide: DYNAMIC_DATA_VIEW, useExisting: ManagementMemberRepresentativesDynamicDataViewComponent },
    {
      provide: STATIC_CONTENT_VALUE_COMPONENT_CELLS,
      useValue: {
        full_name: drawnFromRow(ManagementMemberRepresentativesFullnameCellComponent),
        internal_note: drawnFromRow(ManagementMemberRepresentativesInternalNoteCellComponent),
      },
    },
    { provide: ALIAS_ALWAYS_VISIBLE_FIXED_CELLS, useFactory: provideFixedCells },
  ],
  template: `<qor-dynamic-data-view />`,
})
export class ManagementMemberRepresentativesDynamicDataViewComponent implements DynamicDataViewOptions {
  private readonly actions = inject(ManagementMemberRepresentativeActionsService);
  private readonly modalForms = inject(MemberModalFormsService);
  private readonly changes = inject(MemberRepresentativeActionsService);
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly session$ = inject(AuthService).currentSession$;
  private readonly injector = inject(Injector);
  private readonly executeAction = runToEnd();

  readonly DYNAMIC_DATA_VIEW_NAME = 'management_member_representatives';
  readonly FE_UNIQUE_DATA_VIEW_NAME = 'modules/members/management/member_representatives_index';
  readonly DATA_ITEM_REFERENCE_TYPE = REFERENCE_TYPE.memberRepresentative;
  readonly EXPORT_DATA_VIEW_NAME = 'member_representatives';
  readonly ALWAYS_LOADED_PROPERTIES = ['full_name', 'members_count', 'contact_email', 'has_main_member'];
  readonly EXTRA_DATA_PAYLOAD_MODEL = ManagementMemberRepresentativesExtraData;
  readonly TABLE_ROW_ACTIONS = this.createRowActions();

  /** An announcement that names nobody may be about anybody. */
  readonly SHOULD_RELOAD_DATA$ = merge(
    merge(
      this.changes.memberRepresentativeUpdated,
      this.changes.memberRepresentativeDeleted,
      this.changes.memberRepresentativeAccessRevoked,
      this.changes.memberRepresentativeCreated,
    ).pipe(map((representative) => representative?.id)),
    this.changes.memberRepresentativeInvited.pipe(map((invitation) => invitation.member_representative_id)),
  ).pipe(map((changedId) => (rows: readonly PersonRow[]) => !changedId || rows.some(({ id }) => id === changedId)));

  createDefaultOptions() {
    return createDataGridOptions(
      withPagination(),
      withRelations(['active_member_invitation', 'user_id', 'has_main_member']),
    );
  }

  private createRowActions(): PersonAction[] {
    const nameOf = (row: PersonRow) => ({ id: row.id, fullName: rowText(row, 'full_name') });
    return [
      { title: (row) => rowText(row, 'full_name'), isHelpText: true },
      forWriters({
        title: 'shared/actions.update.val',
        action: ({ id }) => this.modalForms.openUpdateRepresentativeForm(id),
      }),
      forWriters({
        title: 'modules.members/representatives.actions.create_member_from_representative.val',
        isAvailable$: this.permissions.canActiveMember$({
          objectReferenceType: REFERENCE_TYPE.member,
          policyType: 'create',
        }),
        isVisible: (row) => extraOf(row)?.has_main_member !== true,
        action: ({ id }) => this.actions.openCreateMemberFromRepresentativeForm(this.injector, id),
      }),
      forWriters({
        title: 'modules.members/actions.send_reset_password_link.val',
        isVisible: (row) => !!extraOf(row)?.user_id,
        action: (row) => this.actions.sendPasswordResetLink(storedText(row, 'contact_email')),
      }),
      forWriters({
        title: 'modules.members/invitations.actions.invite_representative.val',
        isVisible: (row) => Number(membersOf(row) ?? 0) > 0 && !extraOf(row)?.user_id,
        action: (row) =>
          this.executeAction(
            this.modalForms.openSendMemberRepresentativeInvitationForm({
              id: row.id,
              email: storedText(row, 'contact_email'),
            }),
          ),
      }),
      changeLogAction(REFERENCE_TYPE.memberRepresentative),
      forWriters({
        title: 'modules.members/actions.revoke_access.val',
        isDanger: true,
        isVisible: (row) => {
          const userId = extraOf(row)?.user_id;
          return !!userId && userId !== this.session$.value?.user?.id;
        },
        action: (row) =>
          this.executeAction(
            this.actions.revokeMemberRepresentativeAccess({ ...nameOf(row), userId: Number(extraOf(row)?.user_id) }),
          ),
      }),
      forWriters({
        title: 'shared/actions.delete.val',
        isDanger: true,
        isVisible: (row) => membersOf(row) === 0,
        action: (row) => this.executeAction(this.actions.deleteMemberRepresentative(nameOf(row))),
      }),
    ];
  }
}
