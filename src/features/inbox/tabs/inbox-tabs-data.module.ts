import { NgModule } from '@angular/core';
import { InboxTabsDataService } from './inbox-tabs-data.service';

@NgModule({ providers: [InboxTabsDataService] })
export class InboxTabsDataModule {}
