import { NgModule } from '@angular/core';
import { MembersApiModule } from '../api/members-api.module';
import { ReferralDialogService } from './referral-dialog.service';

@NgModule({ imports: [MembersApiModule], providers: [ReferralDialogService] })
export class ReferralDialogModule {}
