import {
  Component,
  ElementRef,
  type OnInit,
  afterRenderEffect,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, map, pairwise, switchMap } from 'rxjs';
import { inOwnTime } from '@core/live/in-own-time';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenShown } from '@core/lib/when-shown';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination, withSort } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { OverviewsCountsService } from '@features/home/new-items/overviews-counts.service';
import { BirthdayMembersListComponent } from '@features/members/list/birthday-members-list.component';
import { PostsApiModule } from '@features/team-wall/api/posts-api.module';
import { PostsApiService } from '@features/team-wall/api/posts-api.service';
import { PostsListComponent } from '@features/team-wall/list/posts-list.component';
import { PostActionsService } from '@features/team-wall/post-actions.service';
import { PostSearchbarComponent } from '@features/team-wall/searchbar/post-searchbar.component';
import { holdAtTop } from '@kit/page/hold-at-top';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import type { Team } from '../records/team';
import { TeamClosestEventsListComponent } from './team-closest-events-list.component';
import { TeamDraftsComponent } from './team-drafts.component';

const PINNED_FIRST = [withSort('is_pinned', 'descend')];

/** The wall of a team: what comes up, and the posts. */
@Component({
  selector: 'qor-team-board',
  imports: [
    BirthdayMembersListComponent,
    PostSearchbarComponent,
    PostsApiModule,
    PostsListComponent,
    TeamClosestEventsListComponent,
    TeamDraftsComponent,
  ],
  template: `
    @if (team().upcoming_events_visibility_type; as visibility) {
      <qor-team-closest-events-list [teamId]="team().id" [upcomingEventsVisibility]="visibility" />
    }
    @if (team().evaluated_configuration?.birthday_show) {
      <qor-birthday-members-list [teamId]="team().id" />
    }
    <qor-team-drafts [teamId]="team().id" />
    <qor-posts-list
      [additionalQueryModifiers]="pinnedFirst"
      [class.above-button]="canCreatePost()"
      [isMarkAllAsSeenButtonVisible]="!!(unreadCount() ?? team().my_unseen_posts_count)"
      [prependContentTpl]="search"
      [teamIds]="teamIds()"
      #posts
    />
    <ng-template #search>
      @if (hasPosts.value()) {
        <qor-post-searchbar #top [clearInputOnSearch]="true" [teamId]="team().id" />
      }
    </ng-template>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
    }

    /* What has nothing to show leaves no gap. */
    :host > :empty,
    qor-birthday-members-list:not(:has(ion-item)) {
      display: none;
    }

    /* The button for a new post would cover the last one. */
    .above-button {
      margin-bottom: calc(var(--qor-space-6) * 2);
    }
  `,
})
export class TeamBoardComponent implements OnInit {
  private readonly posts = inject(PostsApiService);
  private readonly counts = inject(OverviewsCountsService);
  private readonly actions = inject(PostActionsService);
  private readonly postsList = viewChild.required('posts', { read: ElementRef<HTMLElement> });
  private readonly top = viewChild('top', { read: ElementRef<HTMLElement> });

  readonly team = input.required<Team>();
  readonly canCreatePost = input(false);
  /** Opens with the posts at the top, and what comes up above them. */
  readonly startsWithPosts = input(false);

  protected readonly pinnedFirst = PINNED_FIRST;
  private readonly teamId = computed(() => this.team().id);
  protected readonly teamIds = computed(() => [this.teamId()]);

  /** The team may have been loaded a while ago; this is as of now. */
  private readonly unreadCount$ = toObservable(this.teamId).pipe(
    switchMap((id) => this.counts.getActiveMemberUnreadTeamBoardPostsCount(id)),
  );
  protected readonly unreadCount = toSignal(this.unreadCount$);

  /** Without posts there is nothing to search. */
  protected readonly hasPosts = keepLoaded({
    params: this.teamId,
    standsAlone: true,
    load: (request, teamId) => {
      const options = createDataGridOptions(withFilter('team_id', FilterOperator.EQUAL, teamId), withPagination(0));
      return this.posts.getAllWithMeta({ ...request, options }).pipe(map(({ meta }) => meta.item_count > 0));
    },
  });

  constructor() {
    afterRenderEffect(() => {
      if (this.startsWithPosts()) void holdAtTop(this.postsList().nativeElement);
    });
    this.actions.postsCreated
      .pipe(
        filter((posts) => posts.some(({ team_id }) => team_id === this.teamId())),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        this.hasPosts.update(() => true);
        void holdAtTop(this.postsList().nativeElement);
      });
    const refreshable = inject(RefreshableDirective, { optional: true });
    this.unreadCount$
      .pipe(
        pairwise(),
        filter(([before, now]) => now > before),
        inOwnTime(),
        // Whoever reads further down goes on reading.
        switchMap(() => whenShown((this.top() ?? this.postsList()).nativeElement)),
        takeUntilDestroyed(),
      )
      .subscribe(() => refreshable?.renew());
  }

  /** Whoever comes finds what is new, also right after the last visit. */
  ngOnInit(): void {
    this.posts.clearCache();
  }
}
