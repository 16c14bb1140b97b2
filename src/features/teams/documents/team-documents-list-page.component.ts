import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { routeId } from '@core/pages/route-values';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { DocumentsApiModule } from '@features/documents/api/documents-api.module';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { TeamDocumentsListComponent } from './team-documents-list.component';

@Component({
  selector: 'qor-team-documents-list-page',
  imports: [
    ClubContentImageModule,
    DocumentsApiModule,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    RefreshableDirective,
    RefresherComponent,
    TeamDocumentsListComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="pages.generalTeamsIndex" [title]="pages.generalTeamDocuments | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-club-content-image *qorPlacement="placement" />
        <qor-team-documents-list [teamId]="teamId()" />
      </qor-page-column>
    </ion-content>
  `,
})
export class TeamDocumentsListPageComponent {
  protected readonly pages = TEAMS_PAGES;
  protected readonly placement = ClubContentImagePlacement.GeneralTeamsDocumentsIndex;
  protected readonly teamId = routeId('teamId');
}
