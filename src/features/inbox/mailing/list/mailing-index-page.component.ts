import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { MailingMessagesApiModule } from '../../api/mailing-messages-api.module';
import { MailingUserViewRecordsModule } from '../../api/mailing-user-view-records.module';
import { InboxHeaderComponent } from '../../tabs/inbox-header.component';
import { MailingIndexPageHeaderComponent } from './mailing-index-page-header.component';
import { MailingMessagesListComponent } from './mailing-messages-list.component';

/** What the club has written to the member. */
@Component({
  selector: 'qor-mailing-index-page',
  imports: [
    InboxHeaderComponent,
    IonContent,
    MailingIndexPageHeaderComponent,
    MailingMessagesApiModule,
    MailingMessagesListComponent,
    MailingUserViewRecordsModule,
    PageColumnComponent,
    RefreshableDirective,
    RefresherComponent,
  ],
  template: `
    <qor-inbox-header activeTabId="mailing" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <div>
          <qor-mailing-index-page-header />
          <qor-mailing-messages-list />
        </div>
      </qor-page-column>
    </ion-content>
  `,
})
export class MailingIndexPageComponent {}
