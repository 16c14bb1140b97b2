import { NgModule } from '@angular/core';
import { GeneralMemberFilesApiService } from './general-member-files-api.service';
import { ManagementMemberFilesApiService } from './management-member-files-api.service';

@NgModule({ providers: [GeneralMemberFilesApiService, ManagementMemberFilesApiService] })
export class MemberFilesApiModule {}
