import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { ConsentsListComponent } from './consents-list.component';

@Component({
  selector: 'qor-member-consents-index-page',
  imports: [
    ConsentsListComponent,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="titleId | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column><qor-consents-list /></qor-page-column>
    </ion-content>
  `,
})
export class MemberConsentsIndexPageComponent {
  protected readonly titleId = MEMBERS_PAGE_IDS.generalMemberConsents;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
}
