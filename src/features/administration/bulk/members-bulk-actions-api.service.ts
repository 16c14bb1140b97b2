import { Injectable, NgModule } from '@angular/core';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { BulkActionsApiService } from './bulk-actions-api.service';

@Injectable()
export class MembersBulkActionsApiService extends BulkActionsApiService {
  readonly endpoint = 'management/bulk/members';

  protected override modifiedCallback(): void {
    for (const endpoint of ['management/members', GeneralMembersApiService.endpoint]) {
      this.apiCache.clearEndpoint(endpoint);
    }
  }
}

@NgModule({ providers: [MembersBulkActionsApiService] })
export class BulkActionsApiModule {}
