import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterLink } from '@ionic/angular/ion-router-link';
import { switchMap } from 'rxjs';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES, UNREAD_PARAM } from '@core/pages/teams-pages';
import { OverviewsCountsService } from '@features/home/new-items/overviews-counts.service';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { SimpleTeamItemContentComponent } from '../display/simple-team-item-content.component';
import { TeamThumbnailComponent } from '../display/team-thumbnail.component';
import type { Team } from '../records/team';

/** A row that leads to the wall of a team and tells live how much is new there; then it leads to the posts. */
@Component({
  selector: 'qor-team-row',
  imports: [
    IonItem,
    IonRouterLink,
    ItemDetailIconComponent,
    PageLinkPipe,
    RouterLink,
    SimpleTeamItemContentComponent,
    TeamThumbnailComponent,
  ],
  template: `
    <ion-item
      [button]="true"
      [detail]="false"
      [queryParams]="opensAtPosts() ? unread : null"
      [routerLink]="wall() | pageLink: { teamId: team().id }"
    >
      <qor-team-thumbnail slot="start" [team]="team()" />
      <qor-simple-team-item-content [team]="team()" [unreadMessagesCount]="unreadCount()" />
      <qor-item-detail-icon slot="end" />
    </ion-item>
  `,
  styles: `
    :host {
      display: block;
    }

    [slot='start'] {
      margin-inline-end: var(--qor-space-3);
    }
  `,
})
export class TeamRowComponent {
  private readonly counts = inject(OverviewsCountsService);

  readonly team = input.required<Team>();
  readonly opensAtPosts = input(false);

  protected readonly unread = { [UNREAD_PARAM]: true };

  private readonly teamId = computed(() => this.team().id);
  protected readonly wall = toSignal(inject(PagesRegisterService).get(TEAMS_PAGES.generalTeamDashboard));
  protected readonly unreadCount = toSignal(
    toObservable(this.teamId).pipe(switchMap((id) => this.counts.getActiveMemberUnreadTeamBoardPostsCount(id))),
  );
}
