import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, filter, map } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { changeRecord } from '@core/entity/change-record';
import { PageLinkPipe } from '@core/pages/page-link.pipe';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  noModifier,
  sortByCreatedDesc,
  withFilter,
  withOutputFormat,
  withPagination,
  withRelations,
  withSearch,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { OutputFormat } from '@core/query/output-format';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import type { CreatedItemsChange, DeletedItemsChange, UpdatedItemsChange } from '@data-grid/entity-list/list-changes';
import { ButtonComponent } from '@kit/button/button.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { PostsApiModule } from '../api/posts-api.module';
import { PostsApiService } from '../api/posts-api.service';
import { PostsUserViewRecordsService } from '../api/posts-user-view-records.service';
import { PostActionsService } from '../post-actions.service';
import { PostComponent } from '../post/post.component';
import { Post } from '../records/post';
import { POST_DEFAULT_RELATIONS } from '../records/post-relations';
import { VersatilePostsListComponent } from './versatile-posts-list.component';

const POSTS_A_PAGE = 10;

@Component({
  selector: 'qor-touch-posts-list',
  imports: [
    ButtonComponent,
    EntityListShellComponent,
    ListHeadingComponent,
    NgTemplateOutlet,
    NoResultsComponent,
    PageLinkPipe,
    PostComponent,
    PostsApiModule,
    RouterLink,
    TranslocoPipe,
    TypedTemplateDirective,
  ],
  template: `
    @if (showTitle) {
      <qor-list-heading>{{ 'modules.posts/labels.posts.val' | transloco }}</qor-list-heading>
    }
    @if (options(); as options) {
      @if (detailPage() !== undefined) {
        <qor-entity-list
          [allItemsModificationFunction$]="allItemsModificationFunction$"
          [createdItemsLoader]="createdItemLoader"
          [dataLoader]="dataLoader"
          [deletedItemsLoader]="deletedItemLoader"
          [emptyContentTpl]="empty"
          [options]="options"
          [prependContentTpl]="prepended"
          [recordTpl]="record"
          [updatedItemsLoader]="updatedItemLoader"
        />
      }
    }

    <ng-template let-post [qorTypedTpl]="recordContext" #record>
      @if (detailPage() | pageLink: { teamId: post.team_id ?? 0, postId: post.id }; as link) {
        <qor-post
          tabindex="-1"
          [isSearchVariant]="isSearchVariant"
          [post]="post"
          [routerLink]="link"
          [teamPostDetailPageLink]="link"
        />
      }
    </ng-template>
    <ng-template let-count #prepended>
      <ng-container [ngTemplateOutlet]="prependContentTpl ?? null" />
      @if (count && isMarkAllAsSeenButtonVisible) {
        <qor-button class="mark-all" color="systemContrast" (click)="handleMarkAllPostsAsReadButtonClick()">{{
          'modules.posts/actions.mark_all_as_read.val' | transloco
        }}</qor-button>
      }
    </ng-template>
    <ng-template #empty>
      <ng-container [ngTemplateOutlet]="prependContentTpl ?? null" />
      <qor-no-results
        illustration="no-posts-dualtone"
        [subTitle]="isSearchVariant ? '' : ('modules.posts/hints.no_posts.desc' | transloco)"
        [title]="'modules.posts/hints.no_posts.val' | transloco"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    qor-post {
      margin-block: var(--qor-space-1);
      cursor: pointer;
    }

    qor-no-results {
      margin-top: var(--qor-space-3);
    }

    .mark-all {
      margin-block: var(--qor-space-2) var(--qor-space-3);
    }
  `,
})
export class TouchPostsListComponent extends VersatilePostsListComponent {
  private readonly postsApi = inject(PostsApiService);
  private readonly actions = inject(PostActionsService);
  private readonly viewRecords = inject(PostsUserViewRecordsService);

  protected readonly recordContext!: { $implicit: Post };
  /** Null for members who mustn't open posts. */
  protected readonly detailPage = toSignal(inject(PagesRegisterService).get(TEAMS_PAGES.generalTeamPostDetail));

  protected readonly options = computed(() => {
    const teamIds = this.listedTeamIds();
    if (!teamIds.length) return null;
    const text = this.searchedText();
    return createDataGridOptions(
      withRelations([...(this.isSearchVariant ? ['user_views_count'] : []), ...POST_DEFAULT_RELATIONS]),
      text ? withSearch(text) : noModifier,
      withFilter('team_id', FilterOperator.IN, teamIds),
      withOutputFormat(OutputFormat.simpleHtml),
      sortByCreatedDesc,
      ...this.queryModifiers(),
      withPagination(POSTS_A_PAGE),
    );
  });

  // The list loads anew for every function that it hasn't seen, so these stay the same.
  protected readonly dataLoader = (request: RequestOptions) => this.postsApi.getAllWithMeta(request);

  protected readonly createdItemLoader = (): Observable<CreatedItemsChange<Post>> =>
    this.actions.postsCreated.pipe(
      this.onlyListed(),
      // Whoever leaves the form before the answer can have loaded the wall since.
      map((posts) => ({ ...toItems(posts), ignoreAlreadyExistingItems: true })),
    );

  protected readonly updatedItemLoader = (): Observable<UpdatedItemsChange<Post>> =>
    this.actions.postsUpdated.pipe(
      this.onlyListed(),
      map((posts) => ({ ...toItems(posts), itemType: Post })),
    );

  protected readonly deletedItemLoader = (): Observable<DeletedItemsChange<Post>> =>
    this.actions.postsDeleted.pipe(
      filter((posts) => posts.length > 0),
      map(toItems),
    );

  protected readonly allItemsModificationFunction$ = () =>
    this.actions.allTeamPostsMarkedAsRead.pipe(
      map(
        (teamId) => (posts: readonly Post[]) =>
          posts.map((post) => (post.team_id === teamId ? changeRecord(post, { was_seen_by_me: true }) : post)),
      ),
    );

  protected handleMarkAllPostsAsReadButtonClick(): void {
    const [teamId, ...others] = this.teamIds;
    if (!teamId || others.length) return;
    this.viewRecords.userViewedAllTeamPosts(teamId, UserViewRecordSource.manual);
    this.postsApi.clearCache();
    this.actions.allTeamPostsMarkedAsRead.next(teamId);
  }

  /** Each piece of news counts once, for the teams that are listed when it comes. */
  private onlyListed() {
    return (posts$: Observable<Post[]>): Observable<Post[]> =>
      posts$.pipe(
        map((posts) => posts.filter(({ team_id }) => !!team_id && this.teamIds.includes(team_id))),
        filter((posts) => posts.length > 0),
      );
  }
}

const toItems = (posts: readonly Post[]) => ({ items: posts.map((item) => ({ item })) });
