import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { PostsListComponent } from '@features/team-wall/list/posts-list.component';
import { PostSearchbarComponent } from '@features/team-wall/searchbar/post-searchbar.component';
import { PageColumnComponent } from '@kit/page/page-column.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { GeneralTeamsApiService } from '../api/general-teams-api.service';
import { TeamsApiModule } from '../api/teams-api.module';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';

/** The posts that hold the searched words: on all walls, or on that of one team. */
@Component({
  selector: 'qor-teams-posts-page',
  imports: [
    IonContent,
    LoadedComponent,
    PageColumnComponent,
    PageHeaderComponent,
    PostSearchbarComponent,
    PostsListComponent,
    RefreshableDirective,
    RefresherComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="pages.generalTeamsIndex" [title]="(title | transloco) + teamName()" />
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-page-column>
        <qor-post-searchbar [fulltext]="fulltext()" [teamId]="teamId() ?? null" />
        <qor-loaded [of]="teams">
          @if (teams.value()) {
            <qor-posts-list
              [fulltext]="fulltext()"
              [isSearchVariant]="true"
              [showTitle]="false"
              [teamIds]="teamIds()"
            />
          }
        </qor-loaded>
      </qor-page-column>
    </ion-content>
  `,
})
export class TeamsPostsPageComponent {
  private readonly api = inject(GeneralTeamsApiService);
  private readonly query = toSignal(inject(ActivatedRoute).queryParamMap);
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly pages = TEAMS_PAGES;
  protected readonly title = TEAMS_PAGES.generalTeamsPostsSearchIndex;
  protected readonly fulltext = computed(() => this.query()?.get('fulltext') ?? null);
  protected readonly teamId = computed(() => Number(this.query()?.get('team_id')) || undefined);

  /** On whose walls to search. */
  protected readonly teams = keepLoaded({
    params: () => this.teamId() ?? AdditionalSeasonChoice.allActiveSeasons,
    refreshable: this.refreshable,
    load: (request, wanted) =>
      typeof wanted === 'number'
        ? this.api.getSingle(wanted, request).pipe(map((team) => [team]))
        : this.api.getAllByTargetSeason(wanted, request),
  });
  protected readonly teamIds = computed(() => (this.teams.value() ?? []).map(({ id }) => id));
  protected readonly teamName = computed(() => {
    const [team] = this.teamId() ? (this.teams.value() ?? []) : [];
    return team ? ` (${team.name})` : '';
  });
}
