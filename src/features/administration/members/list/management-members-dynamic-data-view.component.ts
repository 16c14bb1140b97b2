import { Component, inject } from '@angular/core';
import { type Observable, map, merge } from 'rxjs';
import { fillPathParams } from '@core/lib/fill-path-params';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination, withRelations } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DynamicDataViewComponent } from '@data-grid/dynamic-data-view/dynamic-data-view.component';
import { DYNAMIC_DATA_VIEW, type DynamicDataViewOptions } from '@data-grid/dynamic-data-view/dynamic-data-view-options';
import {
  ALIAS_ALWAYS_VISIBLE_FIXED_CELLS,
  STATIC_CONTENT_VALUE_COMPONENT_CELLS,
} from '@data-grid/dynamic-grid/dynamic-data-grid-cells';
import { MembersActionsService } from '@features/members/members-actions.service';
import { SecretariatRequestsActionsService } from '@features/requests/secretariat-requests-actions.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { permissionTableAction } from '@session/permissions/permission-table-action';
import { ManagementMembersBulkActionsService } from '../../bulk/management-members-bulk-actions.service';
import {
  type PersonAction,
  type PersonRow,
  changeLogAction,
  drawnFromRow,
  forWriters,
  openerDrawnFromRow,
} from '../../people-data-view';
import { rowText } from '../../row-text';
import { runToEnd } from '../../run-to-end';
import { ManagementMemberActionsService } from '../actions/management-member-actions.service';
import { MemberModalFormsService } from '../actions/member-modal-forms.service';
import { ManagementMembersAdvancedFiltersService } from '../filters/management-members-advanced-filters.service';
import { ManagementMembersDrawerOpenerCellComponent } from './management-members-drawer-opener-cell.component';
import { ManagementMembersExtraData } from './management-members-extra-data';
import { ManagementMembersFullnameCellComponent } from './management-members-fullname-cell.component';
import { ManagementMembersInternalNoteCellComponent } from './management-members-internal-note-cell.component';

const isDeactivated = ({ properties }: PersonRow): boolean => !!properties['deleted_at']?.value;

/** All members of the club, for those who look after them. */
@Component({
  selector: 'qor-management-members-dynamic-data-view',
  imports: [DynamicDataViewComponent],
  providers: [
    { provide: DYNAMIC_DATA_VIEW, useExisting: ManagementMembersDynamicDataViewComponent },
    {
      provide: STATIC_CONTENT_VALUE_COMPONENT_CELLS,
      useValue: {
        full_name: drawnFromRow(ManagementMembersFullnameCellComponent),
        internal_note: drawnFromRow(ManagementMembersInternalNoteCellComponent),
      },
    },
    {
      provide: ALIAS_ALWAYS_VISIBLE_FIXED_CELLS,
      useValue: [openerDrawnFromRow(ManagementMembersDrawerOpenerCellComponent)],
    },
  ],
  template: `<qor-dynamic-data-view />`,
})
export class ManagementMembersDynamicDataViewComponent implements DynamicDataViewOptions {
  private readonly memberActions = inject(ManagementMemberActionsService);
  private readonly memberModalForms = inject(MemberModalFormsService);
  private readonly bulkActions = inject(ManagementMembersBulkActionsService);
  private readonly advancedFilters = inject(ManagementMembersAdvancedFiltersService);
  private readonly drawers = inject(DrawersService);
  private readonly changes = inject(MembersActionsService);
  private readonly requests = inject(SecretariatRequestsActionsService);
  private readonly detailPage = inject(PagesRegisterService).getRawPage(MEMBERS_PAGE_IDS.managementMemberDetail);
  private readonly executeAction = runToEnd();

  readonly DYNAMIC_DATA_VIEW_NAME = 'management_members';
  readonly FE_UNIQUE_DATA_VIEW_NAME = 'modules/members/management/members_index';
  readonly DATA_ITEM_REFERENCE_TYPE = REFERENCE_TYPE.member;
  readonly EXPORT_DATA_VIEW_NAME = 'members';
  readonly ALWAYS_LOADED_PROPERTIES = ['deleted_at', 'full_name'];
  readonly ALLOW_FULLTEXT_AMONG_DELETED = true;
  readonly EXTRA_DATA_PAYLOAD_MODEL = ManagementMembersExtraData;
  readonly SHOULD_RELOAD_DATA$ = this.listenForChanges();
  readonly TABLE_ROW_ACTIONS = this.createRowActions();

  createDefaultOptions() {
    return createDataGridOptions(withPagination(), withRelations(['has_access', 'invitations_count', 'image_id']));
  }

  getBulkActions$() {
    return this.bulkActions.getAvailableBulkActions();
  }

  getAdvancedFilters$() {
    return this.advancedFilters.getAvailableAdvancedFilters();
  }

  private listenForChanges(): Observable<(rows: readonly PersonRow[]) => boolean> {
    const { memberDeleted, memberRecovered, internalNoteUpdated, healthCheckupUploaded, membersBulkUpdated } =
      this.changes;
    const singleModifiedMemberId$ = merge(
      merge(memberDeleted, memberRecovered, internalNoteUpdated).pipe(map(({ id }) => id)),
      merge(healthCheckupUploaded, this.requests.secretariatRequestCreated).pipe(map(({ member_id }) => member_id)),
    );
    return merge(
      singleModifiedMemberId$.pipe(
        map((changedId) => (rows: readonly PersonRow[]) => !!changedId && rows.some(({ id }) => id === changedId)),
      ),
      membersBulkUpdated.pipe(map(() => () => true)),
    );
  }

  private createRowActions(): PersonAction[] {
    const nameOf = (row: PersonRow) => ({ id: row.id, name: rowText(row, 'full_name') });
    const { detailPage } = this;
    return [
      { title: (row) => rowText(row, 'full_name'), isHelpText: true },
      {
        title: 'shared/actions.quick_preview.val',
        action: ({ id }) => this.drawers.openDrawer(REFERENCE_TYPE.member, { itemId: id }),
      },
      ...(detailPage
        ? [
            permissionTableAction<PersonRow, PersonAction>(
              {
                title: MEMBERS_PAGE_IDS.managementMemberDetail,
                routerLink: ({ id }) => fillPathParams(detailPage.absolutePath, id),
              },
              { permission: 'read' },
            ),
          ]
        : []),
      changeLogAction(REFERENCE_TYPE.member),
      forWriters({
        title: 'shared/actions.update.val',
        isVisible: (row) => !isDeactivated(row),
        action: ({ id }) => this.memberModalForms.openUpdateMemberForm(id),
      }),
      forWriters({
        title: 'modules.members/actions.deactivate.val',
        isDanger: true,
        isVisible: (row) => !isDeactivated(row),
        action: (row) => this.executeAction(this.memberActions.deleteMember(nameOf(row))),
      }),
      forWriters({
        title: 'shared/actions.recover.val',
        isDanger: true,
        isVisible: isDeactivated,
        action: (row) => this.executeAction(this.memberActions.recoverMember(nameOf(row))),
      }),
    ];
  }
}
