import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { ManagementMembersBulkActionsModule } from '../../bulk/management-members-bulk-actions.service';
import { ManagementMembersAdvancedFiltersModule } from '../filters/management-members-advanced-filters.service';
import { MemberManagementModule } from '../member-management.module';
import { ManagementMembersDynamicDataViewComponent } from './management-members-dynamic-data-view.component';

@Component({
  selector: 'qor-management-members-page',
  imports: [
    IonContent,
    ManagementMembersAdvancedFiltersModule,
    ManagementMembersBulkActionsModule,
    ManagementMembersDynamicDataViewComponent,
    MemberManagementModule,
    PageHeaderComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="pageId | transloco" />
    <ion-content><qor-management-members-dynamic-data-view /></ion-content>
  `,
})
export class ManagementMembersPageComponent {
  protected readonly pageId = MEMBERS_PAGE_IDS.managementMembersIndex;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
}
