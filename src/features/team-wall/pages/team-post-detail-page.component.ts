import { Component, ElementRef, computed, effect, inject, untracked, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, catchError, filter, map, switchMap, take, throwError } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { isGone } from '@core/errors/is-gone';
import { fillPathParams } from '@core/lib/fill-path-params';
import { mergeDefined } from '@core/lib/merge-defined';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenShown } from '@core/lib/when-shown';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { routeFragment, routeId } from '@core/pages/route-values';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOutputFormat, withRelations } from '@core/query/data-grid-modifiers';
import { OutputFormat } from '@core/query/output-format';
import { EntityAttachmentsComponent } from '@features/documents/attachments/entity-attachments.component';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { DialogIconComponent } from '@kit/dialog-icon/dialog-icon.component';
import type { FragmentTabItem } from '@kit/fragment-tabs/fragment-tab-item';
import { FragmentTabsComponent } from '@kit/fragment-tabs/fragment-tabs.component';
import { PageHeaderComponent } from '@kit/page/page-header.component';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';
import { RefresherComponent } from '@kit/refresher/refresher.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { PostsApiModule } from '../api/posts-api.module';
import { PostsApiService } from '../api/posts-api.service';
import { PostsUserViewRecordsService } from '../api/posts-user-view-records.service';
import { TeamPostCommentsListComponent } from '../comments/team-post-comments-list.component';
import { TeamsActionsSheetsModule } from '../menu/teams-actions-sheets.module';
import { TeamsActionsSheetsService } from '../menu/teams-actions-sheets.service';
import { PostActionsService } from '../post-actions.service';
import { PostComponent } from '../post/post.component';
import { Post } from '../records/post';
import { POST_DEFAULT_RELATIONS } from '../records/post-relations';

/** The fragments of the page's address. */
enum TeamPostDetailTab {
  post = 'post',
  attachments = 'attachments',
  comments = 'comments',
}

const TABS: readonly unknown[] = Object.values(TeamPostDetailTab);

/** One post with its attachments and comments. To open it is to read it. */
@Component({
  selector: 'qor-team-post-detail-page',
  imports: [
    ClubContentImageModule,
    EntityAttachmentsComponent,
    FragmentTabsComponent,
    DialogIconComponent,
    IonButtons,
    IonContent,
    LoadedComponent,
    PageHeaderComponent,
    PostComponent,
    PostsApiModule,
    RefreshableDirective,
    RefresherComponent,
    SkeletonComponent,
    TeamPostCommentsListComponent,
    TeamsActionsSheetsModule,
    TranslocoPipe,
  ],
  template: `
    <qor-page-header [parentPageId]="teamsIndex" [title]="title | transloco">
      <ion-buttons slot="end">
        @if (showPostMenuButtons() && post.value(); as post) {
          <qor-dialog-icon
            [icon]="post.menuIconName"
            [label]="'modules.teams/labels.post.val' | transloco"
            (click)="openPostActionSheetMenu(post)"
          />
        }
      </ion-buttons>
      <qor-fragment-tabs [shownTab]="selectedTab()" [tabs]="tabs" />
    </qor-page-header>
    <ion-content color="light" qorRefreshable>
      <qor-refresher />
      <qor-loaded [of]="post">
        <qor-skeleton qorSkeleton variant="avatar" />
        @if (post.value(); as post) {
          @switch (selectedTab()) {
            @case ('post') {
              <qor-post [isDetailPage]="true" [post]="post" />
              <qor-club-content-image *qorPlacement="placement" />
            }
            @case ('attachments') {
              <qor-club-content-image *qorPlacement="placement" />
              <qor-entity-attachments [entity]="post" />
            }
            @case ('comments') {
              <qor-team-post-comments-list [post]="post" />
            }
          }
        }
      </qor-loaded>
    </ion-content>
  `,
  styles: `
    qor-loaded {
      max-width: 40rem;
      margin-inline: auto;
      padding-bottom: calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }

    qor-team-post-comments-list {
      display: block;
      padding: var(--qor-space-4);
      background: var(--theme-card);
    }

    qor-entity-attachments,
    qor-club-content-image {
      margin: var(--qor-space-4);
    }
  `,
})
export class TeamPostDetailPageComponent {
  private readonly postsApi = inject(PostsApiService);
  private readonly actions = inject(PostActionsService);
  private readonly viewRecords = inject(PostsUserViewRecordsService);
  private readonly pages = inject(PagesRegisterService);
  private readonly navigation = inject(NavController);
  private readonly translations = inject(TranslocoService);
  private readonly menus = inject(TeamsActionsSheetsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly refreshable = viewChild(RefreshableDirective);

  protected readonly title = TEAMS_PAGES.generalTeamPostDetail;
  protected readonly teamsIndex = TEAMS_PAGES.generalTeamsIndex;
  protected readonly placement = ClubContentImagePlacement.GeneralPostDetail;

  private readonly postId = routeId('postId');

  protected readonly post: Loaded<Post> = keepLoaded({
    params: () => this.postId(),
    refreshable: this.refreshable,
    load: (request, id) =>
      this.postsApi
        .getSingle(id, {
          ...request,
          options: createDataGridOptions(
            withRelations(POST_DEFAULT_RELATIONS),
            withOutputFormat(OutputFormat.simpleHtml),
          ),
        })
        .pipe(catchError((error: unknown) => this.leaveDeleted(error))),
  });
  private readonly post$ = toObservable(this.post.value);

  private readonly fragment = routeFragment();
  protected readonly selectedTab = computed(() => {
    const fragment = this.fragment();
    const isEmpty = fragment === TeamPostDetailTab.attachments && !this.post.value()?.attachments?.length;
    return TABS.includes(fragment) && !isEmpty ? (fragment as TeamPostDetailTab) : TeamPostDetailTab.post;
  });

  protected readonly tabs: readonly FragmentTabItem[] = [
    { value: TeamPostDetailTab.post, title$: this.translations.selectTranslate('modules.teams/labels.post.val') },
    {
      value: TeamPostDetailTab.attachments,
      title$: this.translations.selectTranslate('shared/labels.attachments.val'),
      isAvailable$: this.post$.pipe(map((post) => !!post?.attachments?.length)),
      badgeValue$: this.post$.pipe(map((post) => post?.attachments?.length)),
    },
    {
      value: TeamPostDetailTab.comments,
      title$: this.translations.selectTranslate('shared/labels.comments.val'),
      badgeValue$: this.post$.pipe(map((post) => (post?.comments_enabled ? post.comments_count : null))),
    },
  ];

  protected readonly showPostMenuButtons = computed(() => {
    const post = this.post.value();
    return !!post && this.menus.canOpenPostMenu(post);
  });

  constructor() {
    const shownId = computed(() => this.post.value()?.id);
    effect(() => {
      if (shownId()) untracked(() => this.markAsRead());
    });
    this.actions.postsUpdated.pipe(takeUntilDestroyed()).subscribe((posts) => this.takeOver(posts));
    this.observeDeletePostChange();
  }

  protected openPostActionSheetMenu(post: Post): void {
    this.menus.openPostMenu(post, this.outlet?.nativeEl).subscribe();
  }

  private markAsRead(): void {
    const post = this.post.value();
    if (!post) return;
    post.was_seen_by_me = true;
    this.viewRecords.userViewedPost(post.id, UserViewRecordSource.automatic);
    this.actions.postsUpdated.next([post]);
  }

  /** News of other posts changes nothing here. */
  private takeOver(posts: readonly Post[]): void {
    this.post.update((shown) => {
      const news = posts.find(({ id }) => id === shown.id);
      return news ? new Post(mergeDefined(shown, news)) : shown;
    });
  }

  /** A deletion may have worked though its answer got lost. */
  private leaveDeleted(error: unknown): Observable<never> {
    const post = this.post.value();
    if (!post || !isGone(error)) return throwError(() => error);
    this.actions.postsDeleted.next([post]);
    return EMPTY;
  }

  /** The wall takes the place of the page, to which no way leads back. */
  private observeDeletePostChange(): void {
    const page = inject<ElementRef<Element>>(ElementRef).nativeElement;
    this.actions.postsDeleted
      .pipe(
        map((posts) => posts.find(({ id }) => id === this.postId())),
        filter((post) => !!post),
        take(1),
        // Whoever has gone on to another tab meanwhile isn't called back.
        switchMap((post) => whenShown(page).pipe(map(() => post))),
        takeUntilDestroyed(),
      )
      .subscribe(({ team_id }) => {
        const wall = this.pages.getRawPage(TEAMS_PAGES.generalTeamDashboard);
        if (!wall || !team_id) return;
        void this.navigation.navigateBack(fillPathParams(wall.absolutePath, { teamId: team_id }), { replaceUrl: true });
      });
  }
}
