import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { MemberManagementModule } from '../members/member-management.module';
import { ManagementMemberRepresentativesDynamicDataViewComponent } from './management-member-representatives-dynamic-data-view.component';

@Component({
  selector: 'qor-management-representatives-page',
  imports: [
    IonContent,
    ManagementMemberRepresentativesDynamicDataViewComponent,
    MemberManagementModule,
    PageHeaderComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco" />
    <ion-content><qor-management-member-representatives-dynamic-data-view /></ion-content>
  `,
})
export class ManagementRepresentativesPageComponent {
  protected readonly pageId = MEMBERS_PAGE_IDS.managementMembersRepresentatives;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
}
