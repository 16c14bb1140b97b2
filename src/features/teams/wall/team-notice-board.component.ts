import { Component, effect, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { IonItem } from '@ionic/angular/ion-item';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RteComponent } from '@kit/rte/rte.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { BoardNoticesUserViewRecordsService } from '../api/board-notices-user-view-records.service';
import { GeneralTeamsApiService } from '../api/general-teams-api.service';

/** What the coaches have pinned to the board of a team. Opening it counts as reading. */
@Component({
  selector: 'qor-team-notice-board',
  imports: [
    IonItem,
    ItemListComponent,
    LoadedComponent,
    NoResultsComponent,
    RteComponent,
    SkeletonComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="notice">
      <qor-skeleton qorSkeleton variant="paragraph" />
      @if (notice.value()?.content; as content) {
        <qor-item-list [heading]="'modules.board_notices/labels.board_notice.val' | transloco" [isSingle]="true">
          <ion-item lines="none"><qor-rte [content]="content" /></ion-item>
        </qor-item-list>
      } @else if (notice.value() !== undefined) {
        <qor-no-results
          illustration="notice-board-dualtone"
          [subTitle]="'modules.board_notices/hints.board_notice_empty.desc' | transloco"
          [title]="'modules.board_notices/hints.board_notice_empty.title' | transloco"
        />
      }
    </qor-loaded>
  `,
  styles: `
    qor-rte {
      padding-block: var(--qor-space-3);
    }
  `,
})
export class TeamNoticeBoardComponent {
  private readonly teams = inject(GeneralTeamsApiService);
  private readonly viewRecords = inject(BoardNoticesUserViewRecordsService);

  readonly teamId = input<number | null>();

  protected readonly notice = keepLoaded({
    params: () => this.teamId() ?? undefined,
    load: (request, teamId) => this.teams.getTeamBoardNotice(teamId, request),
  });

  constructor() {
    effect(() => {
      const teamId = this.teamId();
      if (teamId) this.viewRecords.userViewedTeamBoardNotice(teamId, UserViewRecordSource.manual);
    });
  }
}
