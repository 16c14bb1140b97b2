import { NgModule } from '@angular/core';
import { DraftConfirmService } from '@core/platform/draft-confirm.service';
import { DraftsApiService } from './drafts-api.service';
import { DraftsPageAvailabilityService } from './drafts-page-availability.service';
import { TouchDraftConfirmService } from './touch-draft-confirm.service';

@NgModule({
  providers: [
    DraftsApiService,
    DraftsPageAvailabilityService,
    { provide: DraftConfirmService, useClass: TouchDraftConfirmService },
  ],
})
export class DraftsApiModule {}
