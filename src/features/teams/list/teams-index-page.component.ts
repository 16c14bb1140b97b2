import { Component, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { PostSearchbarComponent } from '@features/team-wall/searchbar/post-searchbar.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { TeamsApiModule } from '../api/teams-api.module';
import { PostDraftsEntryComponent } from './post-drafts-entry.component';
import { SidebarTeamsModule } from './sidebar-teams.service';
import { TeamsListComponent } from './teams-list.component';

/** The walls of all teams, with what is new on each. */
@Component({
  selector: 'qor-teams-index-page',
  imports: [
    ClubContentImageModule,
    IonContent,
    PageColumnComponent,
    PageHeaderComponent,
    PostDraftsEntryComponent,
    PostSearchbarComponent,
    RefreshableDirective,
    RefresherComponent,
    SidebarTeamsModule,
    TeamsApiModule,
    TeamsListComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [title]="title | transloco" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-club-content-image *qorPlacement="placement" />
        <qor-post-searchbar [clearInputOnSearch]="true" />
        <qor-post-drafts-entry />
        <qor-teams-list />
      </qor-page-column>
    </ion-content>
  `,
})
export class TeamsIndexPageComponent {
  protected readonly title = TEAMS_PAGES.generalTeamsIndex;
  protected readonly placement = ClubContentImagePlacement.GeneralTeamsIndex;

  private readonly drafts = viewChild.required(PostDraftsEntryComponent);
  private wasShown = false;

  /** The toolkit calls it each time before the page is shown. */
  ionViewWillEnter(): void {
    if (this.wasShown) this.drafts().countAgain();
    this.wasShown = true;
  }
}
