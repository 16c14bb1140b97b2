import { Injectable, type Injector, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, defaultIfEmpty, finalize, of, switchMap, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { ConfirmService } from '@core/platform/confirm.service';
import { ShareService } from '@core/platform/share.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOutputFormat, withRelations } from '@core/query/data-grid-modifiers';
import { OutputFormat } from '@core/query/output-format';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { PostsApiService } from '../api/posts-api.service';
import { PostActionsService } from '../post-actions.service';
import { Post } from '../records/post';
import { PostsModalFormsService } from '../writing/posts-modal-forms.service';

/** Who opens the menu says what it can do about the post by itself. */
export interface PostMenuContext {
  post: Post;
  showIndividuallyAction?: () => void;
  markAsRead?: (post: Post) => void;
  /** Where the post's form finds its services. */
  injector?: Injector;
  presentingElement?: HTMLElement;
  /** Asked for in answers that take the place of the post. */
  postUpdateRelations: readonly string[];
  onPostDeleteRedirect?: () => void;
  openPollStats?: (post: Post) => void;
}

export interface PostMenuAction {
  /** The key of its text. */
  title: string;
  action: () => void;
  isDanger?: boolean;
}

/** What the acting member may do with a post, in the order of the menu. */
@Injectable()
export class PostDropdownService {
  private readonly postsApi = inject(PostsApiService);
  private readonly actions = inject(PostActionsService);
  private readonly forms = inject(PostsModalFormsService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly sharing = inject(ShareService);
  private readonly translations = inject(TranslocoService);
  private readonly tellFailure = tellsFailures();
  /** Posts whose members are being notified. */
  private readonly notifying = new Set<number>();

  getPostActions(context: PostMenuContext): PostMenuAction[] {
    const { post, showIndividuallyAction, markAsRead, openPollStats } = context;
    const can = (permission: string) => this.permissions.canActiveMember({ object: post, permission });
    const canReadVotes = () =>
      this.permissions.canActiveMember({
        object: post,
        permission: 'read',
        relatedObjectType: REFERENCE_TYPE.postVote,
      });
    const reading = (action: () => void) => () => {
      markAsRead?.(post);
      action();
    };
    const offer = (isOffered: unknown, title: string, action: () => void, isDanger = false): PostMenuAction[] =>
      isOffered ? [{ title, action, isDanger }] : [];

    return [
      ...offer(showIndividuallyAction, 'modules.posts/actions.show_individually.val', () => showIndividuallyAction?.()),
      ...offer(
        can('update-content'),
        'shared/actions.update.val',
        reading(() => this.openForm(context)),
      ),
      ...offer(markAsRead && post.isUnread, 'modules.posts/actions.mark_as_read.val', () => markAsRead?.(post)),
      ...offer(
        can('pin'),
        post.is_pinned ? 'modules.posts/actions.unpin_post.val' : 'modules.posts/actions.pin_post.val',
        reading(() => this.toggle(context, 'is_pinned')),
      ),
      ...offer(
        can('toggle-comments'),
        post.comments_enabled
          ? 'modules.comments/actions.disable_comments.val'
          : 'modules.comments/actions.enable_comments.val',
        reading(() => this.toggle(context, 'comments_enabled')),
      ),
      ...offer(
        can('notify') && !post.notified_at && !this.notifying.has(post.id),
        'modules.posts/actions.notify_members.val',
        reading(() => this.notifyMembers(post)),
      ),
      ...offer(post.hasPoll && openPollStats && canReadVotes(), 'modules.posts/surveys.actions.show_stats.val', () =>
        openPollStats?.(post),
      ),
      ...offer(
        post.share_link,
        'shared/actions.share.val',
        reading(() => this.share(post)),
      ),
      ...offer(can('delete'), 'modules.posts/actions.delete_thread.val', () => this.delete(context), true),
    ];
  }

  private openForm({ post, injector, presentingElement }: PostMenuContext): void {
    this.forms
      .openUpdatePostForm({ post, teamId: post.team_id as number, injector, presentingElement })
      .subscribe({ error: this.tellFailure });
  }

  /** Shows at once; a refusal, also one without a word, brings the old state back. */
  private toggle({ post, postUpdateRelations }: PostMenuContext, field: 'is_pinned' | 'comments_enabled'): void {
    const wished = !post[field];
    post[field] = wished;
    this.actions.postsUpdated.next([post]);
    const options = createDataGridOptions(
      withRelations(postUpdateRelations),
      withOutputFormat(OutputFormat.simpleHtml),
    );
    this.postsApi
      .updatePart(new Post({ id: post.id, [field]: wished }), options)
      .pipe(
        catchError((error: unknown) => {
          this.tellFailure(error);
          return of(null);
        }),
        defaultIfEmpty(null),
      )
      .subscribe((answer) => {
        if (!answer) post[field] = !wished;
        this.actions.postsUpdated.next([answer ?? post]);
      });
  }

  /** Asks each time, so also after a lost answer. */
  private notifyMembers(post: Post): void {
    this.confirmService
      .confirm({ message: 'modules.posts/actions.notify_members.desc' })
      .pipe(
        switchMap(() => {
          this.notifying.add(post.id);
          return this.postsApi.updatePart(new Post({ id: post.id, notify: true }));
        }),
        finalize(() => this.notifying.delete(post.id)),
      )
      .subscribe({
        next: ({ notified_at, updated_at }) => {
          Object.assign(post, { notified_at, updated_at });
          this.actions.postsUpdated.next([post]);
        },
        error: this.tellFailure,
      });
  }

  private share({ title, share_link }: Post): void {
    const data = {
      title: title ?? this.translations.translate<string>('modules.teams/labels.post.val'),
      url: share_link ?? '',
    };
    this.sharing.share(data).pipe(take(1)).subscribe({ error: this.tellFailure });
  }

  private delete({ post, onPostDeleteRedirect }: PostMenuContext): void {
    this.confirmService
      .confirm({ message: 'modules.posts/actions.delete_thread.title' })
      .pipe(switchMap((): Observable<unknown> => this.postsApi.deleteById(post.id)))
      .subscribe({
        next: () => {
          this.actions.postsDeleted.next([post]);
          onPostDeleteRedirect?.();
        },
        error: this.tellFailure,
      });
  }
}
