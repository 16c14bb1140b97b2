import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { DOCUMENTS_PAGE_IDS } from '@core/pages/documents-pages';
import { PROFILE_SETTINGS_PAGES } from '@core/pages/profile-settings-pages';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { DocumentsApiModule } from '../api/documents-api.module';
import { DocumentsListComponent } from './documents-list.component';

@Component({
  selector: 'qor-documents-index-page',
  imports: [
    ClubContentImageModule,
    DocumentsApiModule,
    DocumentsListComponent,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="parentPageId" [title]="title | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-club-content-image *qorPlacement="placement" />
        <qor-documents-list />
      </qor-page-column>
    </ion-content>
  `,
})
export class DocumentsIndexPageComponent {
  protected readonly title = DOCUMENTS_PAGE_IDS.generalDocumentsIndex;
  protected readonly parentPageId = PROFILE_SETTINGS_PAGES.profileSettings.id;
  protected readonly placement = ClubContentImagePlacement.GeneralDocumentsIndex;
}
