import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { InboxHeaderComponent } from '../tabs/inbox-header.component';
import { NotificationsListComponent } from './list/notifications-list.component';

/** What has happened since yesterday, and where. */
@Component({
  selector: 'qor-notifications-index-page',
  imports: [
    InboxHeaderComponent,
    IonContent,
    NotificationsListComponent,
    PageColumnComponent,
    RefreshableDirective,
    RefresherComponent,
  ],
  template: `
    <qor-inbox-header activeTabId="notifications" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column><qor-notifications-list /></qor-page-column>
    </ion-content>
  `,
})
export class NotificationsIndexPageComponent {
  static readonly askAhead = NotificationsListComponent.askAhead;
}
