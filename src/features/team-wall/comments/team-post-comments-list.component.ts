import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { finalize } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { tellsFailures } from '@core/errors/tells-failures';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOutputFormat, withRelations } from '@core/query/data-grid-modifiers';
import { OutputFormat } from '@core/query/output-format';
import { type CommentedParent, CommentsListComponent } from '@features/comments/comments-list/comments-list.component';
import { ButtonComponent } from '@kit/button/button.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import { PostCommentsApiService } from '../api/post-comments-api.service';
import { PostsApiModule } from '../api/posts-api.module';
import { PostsApiService } from '../api/posts-api.service';
import { PostsUserViewRecordsService } from '../api/posts-user-view-records.service';
import { PostActionsService } from '../post-actions.service';
import { Post } from '../records/post';
import { PostComment } from '../records/post-comment';
import { POST_DEFAULT_RELATIONS } from '../records/post-relations';

/** What is said about a post, or that nothing may be said. */
@Component({
  selector: 'qor-team-post-comments-list',
  imports: [
    ButtonComponent,
    CanActiveMemberPipe,
    CommentsListComponent,
    NoResultsComponent,
    PostsApiModule,
    TranslocoPipe,
  ],
  template: `
    @if (post().comments_enabled) {
      <qor-comments-list
        [canSendWithoutNotifications]="{ object: post(), permission: 'manage' } | qorCanActiveMember"
        [commentsApiService]="commentsApi"
        [model]="model"
        [parentEntity]="parent()"
        (parentEntityChange)="handleParentEntityChange($event)"
        (userViewComments)="handleUserViewedComments($event)"
      />
    } @else {
      <qor-no-results
        illustration="comments-disabled-dualtone"
        [title]="'modules.comments/labels.comments_disabled.val' | transloco"
      />
      @if ({ object: post(), permission: 'toggle-comments' } | qorCanActiveMember) {
        <qor-button color="systemContrast" [isLoading]="isEnabling()" (click)="enableComments()">{{
          'modules.comments/actions.enable_comments.val' | transloco
        }}</qor-button>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    qor-button {
      margin-top: var(--qor-space-2);
    }
  `,
})
export class TeamPostCommentsListComponent {
  private readonly postsApi = inject(PostsApiService);
  private readonly actions = inject(PostActionsService);
  private readonly viewRecords = inject(PostsUserViewRecordsService);
  private readonly tellFailure = tellsFailures();

  readonly post = input.required<Post>();

  protected readonly commentsApi = inject(PostCommentsApiService);
  protected readonly model = PostComment;
  protected readonly isEnabling = signal(false);
  protected readonly parent = computed<CommentedParent>(() => {
    const { id, comments_count, comments_enabled } = this.post();
    return { id, comments_count: comments_count ?? 0, comments_enabled: !!comments_enabled };
  });

  protected handleUserViewedComments(ids: readonly number[]): void {
    this.viewRecords.userViewedPostComments(ids, UserViewRecordSource.manual);
  }

  protected handleParentEntityChange({ comments_count }: CommentedParent): void {
    const post = this.post();
    post.comments_count = comments_count;
    this.actions.postsUpdated.next([post]);
  }

  protected enableComments(): void {
    const { id } = this.post();
    const options = createDataGridOptions(
      withRelations(POST_DEFAULT_RELATIONS),
      withOutputFormat(OutputFormat.simpleHtml),
    );
    this.isEnabling.set(true);
    this.postsApi
      .updatePart(new Post({ id, comments_enabled: true }), options)
      .pipe(finalize(() => this.isEnabling.set(false)))
      .subscribe({
        next: (post) => this.actions.postsUpdated.next([post]),
        error: this.tellFailure,
      });
  }
}
