import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { MAILING_PAGE_IDS } from '@core/pages/mailing-pages';
import { routeId } from '@core/pages/route-values';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { MailingMessagesApiModule } from '../../api/mailing-messages-api.module';
import { MailingUserViewRecordsModule } from '../../api/mailing-user-view-records.module';
import { MailingMessageDetailPageContentComponent } from './mailing-message-detail-page-content.component';

@Component({
  selector: 'qor-mailing-message-detail-page',
  imports: [
    IonContent,
    MailingMessageDetailPageContentComponent,
    MailingMessagesApiModule,
    MailingUserViewRecordsModule,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header
      [parentPageId]="pages.generalMailingMessagesIndex"
      [title]="pages.generalMailingMessageDetail | transloco"
    />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      @if (messageId(); as id) {
        <qor-page-column><qor-mailing-message-detail-page-content [mailingMessageId]="id" /></qor-page-column>
      }
    </ion-content>
  `,
})
export class MailingMessageDetailPageComponent {
  protected readonly pages = MAILING_PAGE_IDS;
  protected readonly messageId = routeId('mailingMessageId');
}
