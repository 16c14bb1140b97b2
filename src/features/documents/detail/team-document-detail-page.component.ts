import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { routeId } from '@core/pages/route-values';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { DocumentPageContentComponent } from './document-page-content.component';

@Component({
  selector: 'qor-team-document-detail-page',
  imports: [
    DocumentPageContentComponent,
    IonContent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="pages.generalTeamsIndex" [title]="pages.generalTeamDocumentDetail | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-document-page-content [documentId]="documentId()" />
    </ion-content>
  `,
})
export class TeamDocumentDetailPageComponent {
  protected readonly pages = TEAMS_PAGES;
  protected readonly documentId = routeId('documentId');
}
