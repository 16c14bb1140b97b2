import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { GeneralMemberDataUpdateFormComponent } from '../data-update/general-member-data-update-form.component';

@Component({
  selector: 'qor-member-profile-update-page',
  imports: [GeneralMemberDataUpdateFormComponent, IonContent, PageColumnComponent, PageHeaderComponent, TranslocoPipe],
  template: `
    <qor-page-header
      [parentPageId]="pages.generalMemberProfile"
      [title]="pages.generalMemberProfileUpdate | transloco"
    />
    <ion-content color="light">
      <qor-page-column><qor-general-member-data-update-form /></qor-page-column>
    </ion-content>
  `,
})
export class MemberProfileUpdatePageComponent {
  protected readonly pages = MEMBERS_PAGE_IDS;
}
