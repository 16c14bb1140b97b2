import { ErrorHandler, Injectable, inject } from '@angular/core';
import { ApiCacheService } from '@core/api/api-cache.service';
import { DynamicFormSubmitMethod } from '@dynamic-forms/api/dynamic-form-submit-method';
import { ModalDynamicFormService } from '@dynamic-forms/modal/modal-dynamic-form.service';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';

/** The dialogs in which the club's staff look after one member, or one representative. */
@Injectable()
export class MemberModalFormsService {
  private readonly dynamicForms = inject(ModalDynamicFormService);
  private readonly memberChanges = inject(MembersActionsService);
  private readonly apiCache = inject(ApiCacheService);
  private readonly errorHandler = inject(ErrorHandler);

  openUpdateMemberForm(memberId: number): void {
    this.dynamicForms
      .openDynamicForm({ formId: `members/data_update/${memberId}`, submitMethod: DynamicFormSubmitMethod.update })
      .subscribe({
        next: (answer) => {
          if (answer) this.announceMemberChange(memberId);
        },
        error: (error: unknown) => this.errorHandler.handleError(error),
      });
  }

  /** Forms of the gateway clear no cache and announce nothing by themselves. */
  private announceMemberChange(memberId: number): void {
    this.apiCache.clearEndpoint(GeneralMembersApiService.endpoint);
    this.memberChanges.membersBulkUpdated.next({ ids: [memberId] });
  }
}
