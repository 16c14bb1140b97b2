import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { activeMemberId } from '../active-member-id';
import { MemberFilesListComponent } from './member-files-list.component';

@Component({
  selector: 'qor-member-files-index-page',
  imports: [
    IonContent,
    MemberFilesListComponent,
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
      <qor-page-column><qor-member-files-list [memberId]="memberId()" /></qor-page-column>
    </ion-content>
  `,
})
export class MemberFilesIndexPageComponent {
  protected readonly titleId = MEMBERS_PAGE_IDS.generalMemberFiles;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
  protected readonly memberId = activeMemberId();
}
