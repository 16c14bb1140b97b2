import {
  Component,
  DestroyRef,
  Injector,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  model,
  output,
  runInInjectionContext,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { switchMap, take, tap } from 'rxjs';
import { changeRecord } from '@core/entity/change-record';
import { isGone } from '@core/errors/is-gone';
import { tellsFailures } from '@core/errors/tells-failures';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withOutputFormat } from '@core/query/data-grid-modifiers';
import { OutputFormat } from '@core/query/output-format';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { IconComponent } from '@kit/icon/icon.component';
import { type Loaded, keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { AuthService } from '@session/auth.service';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import type { BaseCommentsApiService } from '../api/base-comments-api.service';
import type { CommentClass, CommentOfParent } from '../comment-of-parent';
import type { NewReply } from '../reply/comment-property';
import { ReplyUpdateFormComponent } from '../reply/reply-update-form.component';
import { ReplyComponent } from '../reply/reply.component';
import { UnsentTextsService } from '../reply/unsent-texts.service';
import { CommentContentComponent } from './comment-content.component';

const asHtml = () => createDataGridOptions(withOutputFormat(OutputFormat.html));

/** One comment with what can be done about it; below a comment that answers none, the answers to it. */
@Component({
  selector: 'qor-single-comment',
  imports: [
    CanActiveMemberPipe,
    CommentContentComponent,
    FancyDatePipe,
    IconComponent,
    LoadedComponent,
    ReplyComponent,
    SkeletonComponent,
    TranslocoPipe,
  ],
  template: `
    @let comment = this.comment();
    <qor-comment-content
      [class.touched]="isTouched()"
      [comment]="comment"
      [isSmall]="!!comment.parent_id"
      (pointerdown)="isTouched.set(true)"
      #content
    >
      @let when = comment.created_at | fancyDate: 'wiseDateTime';
      <!-- Each comment has the same buttons. -->
      @let ofComment = ': ' + (content.name() ? content.name() + ', ' : '') + when;
      <div class="actions">
        <span class="action"
          >{{ when }}
          @if (isRoot() && comment.is_visible === false) {
            <qor-icon
              role="img"
              icon="secret"
              width="14px"
              [attr.aria-label]="'modules.comments/labels.visible_to_organizers.val' | transloco"
            />
          }
        </span>
        @if (isRoot()) {
          @let toggle =
            comment.responses_count
              ? ('modules.comments/labels.replies_count_variable.val' | transloco: { count: comment.responses_count })
              : ('modules.comments/actions.reply_to.val' | transloco);
          <button
            type="button"
            class="action"
            [attr.aria-expanded]="responsesVisible()"
            [attr.aria-label]="toggle + ofComment"
            [disabled]="responsesForceVisible()"
            (click)="toggleResponses()"
          >
            {{ toggle }}
          </button>
        }
        @if ({ object: comment, permission: 'update' } | qorCanActiveMember) {
          @let edit = 'shared/actions.update.val' | transloco;
          <button type="button" class="action more" [attr.aria-label]="edit + ofComment" (click)="openUpdateForm()">
            {{ edit }}
          </button>
        }
        @if (isRoot() && threadAction(); as openThread) {
          @let open = 'modules.comments/actions.open_thread.val' | transloco;
          <button type="button" class="action more" [attr.aria-label]="open + ofComment" (click)="openThread()">
            {{ open }}
          </button>
        }
        @if ({ object: comment, permission: 'delete' } | qorCanActiveMember) {
          @let remove = 'shared/actions.delete.val' | transloco;
          <button
            type="button"
            class="action more danger"
            [attr.aria-label]="remove + ofComment"
            (click)="deleteComment()"
          >
            {{ remove }}
          </button>
        }
      </div>
    </qor-comment-content>

    @if (responses(); as responses) {
      <div class="responses" [hidden]="!responsesVisible()">
        <qor-loaded [of]="responses">
          <qor-skeleton qorSkeleton variant="avatar" />
          @for (response of responses.value(); track response.id) {
            <qor-single-comment
              [comment]="response"
              [commentsApiService]="commentsApiService()"
              [model]="model()"
              (commentDeleted)="handleResponseDeleted($event)"
            />
          }
        </qor-loaded>
        <qor-reply
          [place]="place()"
          [simple]="true"
          [submitButtonLabel]="'modules.comments/actions.add_reply.val' | transloco"
          [submitting]="responseSubmitting()"
          (replyAdded)="addResponse($event)"
        />
      </div>
    }
  `,
  styleUrl: './single-comment.component.scss',
  host: { role: 'article' },
})
export class SingleCommentComponent<C extends CommentOfParent = CommentOfParent> {
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly tellFailure = tellsFailures();
  private readonly confirmService = inject(ConfirmService);
  private readonly modalForms = inject(ModalFormService);
  private readonly translations = inject(TranslocoService);
  private readonly router = inject(Router);
  private readonly auth = inject(AuthService);
  private readonly unsentTexts = inject(UnsentTextsService);
  private readonly failureNavigation = inject(FailureNavigationService);
  private readonly toasts = inject(ToastService);

  readonly model = input.required<CommentClass<C>>();
  readonly commentsApiService = input.required<BaseCommentsApiService<C>>();
  /** Changes with what is done about it here. */
  readonly comment = model.required<C>();
  readonly isNestingAllowed = input(true);
  /** The comment stands alone with its answers, which can't be closed. */
  readonly responsesForceVisible = input(false);
  /** Gives what leads to the comment's thread, if anything does. */
  readonly openThreadAction = input<((comment: C) => (() => void) | undefined) | null>();

  readonly responseAdded = output<C>();
  /** The id of this comment, or of an answer to it. */
  readonly commentDeleted = output<number>();
  /** Ids of comments that have come before the member's eyes. */
  readonly userViewComments = output<number[]>();

  private readonly reply = viewChild(ReplyComponent);
  protected readonly isRoot = computed(() => this.isNestingAllowed() && !this.comment().parent_id);
  protected readonly threadAction = computed(() => this.openThreadAction()?.(this.comment()));
  private readonly placeOfComments = computed(
    () => `${this.commentsApiService().endpoint}/${this.comment().base_entity_id}`,
  );
  protected readonly place = computed(() => `${this.placeOfComments()}/${this.comment().id}`);

  protected readonly responsesVisible = linkedSignal(() => this.responsesForceVisible());
  /** From the first look at the answers on. When they are closed, what was begun below them stays. */
  protected readonly responses = signal<Loaded<C[]> | null>(null);
  protected readonly responseSubmitting = computed(() => this.unsentTexts.isSending(this.place()));
  /** A finger shows the actions that a mouse finds by itself. */
  protected readonly isTouched = signal(false);

  constructor() {
    effect(() => {
      if (this.responsesVisible() && this.isRoot()) untracked(() => this.prepareResponses());
    });
  }

  /** Whoever opens what has no answers yet wants to write the first. */
  toggleResponses(): void {
    if (this.responsesForceVisible()) return;
    this.responsesVisible.update((isVisible) => !isVisible);
    if (!this.responsesVisible() || this.comment().responses_count) return;
    afterNextRender(() => this.reply()?.focus(), { injector: this.injector });
  }

  /** Goes on when the page is left: what was sent must not wait there as unsent. */
  addResponse(response: NewReply): void {
    const { id, base_entity_id } = this.comment();
    const comments = this.commentsApiService();
    const parentId = base_entity_id as number;
    const member_id = this.auth.currentSession$.value?.active_member?.id;
    const comment = new (this.model())({ ...response, base_entity_id, parent_id: id, member_id });
    const request = { options: asHtml(), ignoreInterceptors: ['X-Skip-ErrorNotFoundInterceptor'] };
    this.unsentTexts.send(this.place(), comments.create(parentId, comment, request)).subscribe({
      next: (created) => {
        // A pull can have brought it already, and the counts with it.
        const isListed = this.responses()
          ?.value()
          ?.some(({ id: listedId }) => listedId === created.id);
        if (this.destroyRef.destroyed || isListed) return;
        this.countResponses(1);
        this.responses()?.update((responses) => [...responses, created]);
        this.responses()?.reload();
        this.responseAdded.emit(created);
      },
      error: (error: unknown) => (isGone(error) ? this.saveWords() : this.tellFailure(error)),
    });
  }

  deleteComment(): void {
    const comment = this.comment();
    this.confirmService
      .confirm({ message: 'modules.comments/actions.delete_reply.title' })
      .pipe(switchMap(() => this.commentsApiService().delete(comment)))
      .subscribe({
        next: () => this.destroyRef.destroyed || this.commentDeleted.emit(comment.id),
        error: this.tellFailure,
      });
  }

  /** The form opens with the text as it was typed. */
  openUpdateForm(): void {
    const { id, base_entity_id } = this.comment();
    const comments = this.commentsApiService();
    const parentId = base_entity_id as number;
    const options = createDataGridOptions(withOnlyColumns(['content']), withOutputFormat(OutputFormat.html));
    comments
      .getSingle(parentId, id, { ...QUIET_REQUEST, options })
      .pipe(
        take(1),
        // The code of the editor comes with the first one.
        switchMap(async ({ content }) => (await import('../reply/to-plain-text')).toPlainText(content)),
        whileOnSamePage(this.router),
        switchMap((defaults) =>
          this.modalForms.create$({
            modalTitle$: this.translations.selectTranslate('shared/actions.update.val'),
            formComponent: { standaloneComponent: ReplyUpdateFormComponent },
            defaults,
            afterSubmit$: (text: string) =>
              comments.updatePart(parentId, new (this.model())({ id, content: text }), asHtml()),
          }),
        ),
      )
      .subscribe({
        next: ({ content, content_updated_at }) =>
          this.destroyRef.destroyed || this.change({ content, content_updated_at }),
        error: this.tellFailure,
      });
  }

  protected handleResponseDeleted(id: number): void {
    this.responses()?.update((responses) => responses.filter((response) => response.id !== id));
    this.countResponses(-1);
    this.commentDeleted.emit(id);
  }

  /** Nobody can answer a comment that somebody has deleted. What was written goes where it can be sent. */
  private saveWords(): void {
    this.unsentTexts.move(this.place(), this.placeOfComments(), { isPrivate: this.comment().is_visible === false });
    this.toasts.error(
      this.translations.translate('modules.comments/hints.thread_is_gone.val'),
      this.translations.translate('modules.comments/hints.answer_is_kept.val'),
    );
    this.failureNavigation.missed$.next();
  }

  private prepareResponses(): void {
    if (this.responses()) return;
    const load = (): Loaded<C[]> =>
      keepLoaded({
        params: () => (this.responsesVisible() ? this.comment().id : undefined),
        // Somebody may have deleted this comment meanwhile. The discussion around it stays.
        standsAlone: true,
        load: (request, id) =>
          this.commentsApiService()
            .getResponses(this.comment().base_entity_id as number, id, { ...request, options: asHtml() })
            .pipe(tap((responses) => this.userViewComments.emit([...responses.map((response) => response.id), id]))),
      });
    this.responses.set(runInInjectionContext(this.injector, load));
  }

  private countResponses(by: number): void {
    const { responses_count } = this.comment();
    if (typeof responses_count === 'number') this.change({ responses_count: Math.max(0, responses_count + by) });
  }

  private change(changes: Partial<CommentOfParent>): void {
    this.comment.update((comment) => changeRecord(comment, changes as Partial<C>));
  }
}
