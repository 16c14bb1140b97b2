import { NgModule } from '@angular/core';
import { ModalDynamicFormModule } from '@dynamic-forms/modal/modal-dynamic-form.module';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { TrashApiModule } from '@features/members/api/trash-api.service';
import { AuthApiModule } from '@session/current-session/auth-api.module';
import { ActivityLogsModule } from '../activity-logs/activity-logs.module';
import { InternalNoteService } from '../internal-notes/internal-note.service';
import { ManagementMemberActionsService } from './actions/management-member-actions.service';
import { ManagementMemberRepresentativeActionsService } from './actions/management-member-representative-actions.service';
import { MemberModalFormsService } from './actions/member-modal-forms.service';

/** What the club's staff need to look after members and those who act for them. */
@NgModule({
  imports: [ActivityLogsModule, AuthApiModule, MembersApiModule, ModalDynamicFormModule, TrashApiModule],
  providers: [
    InternalNoteService,
    ManagementMemberActionsService,
    ManagementMemberRepresentativeActionsService,
    MemberModalFormsService,
  ],
})
export class MemberManagementModule {}
