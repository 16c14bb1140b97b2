import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { finalize, switchMap, take } from 'rxjs';
import { isGone } from '@core/errors/is-gone';
import { tellsFailures } from '@core/errors/tells-failures';
import type { IconName } from '@core/graphics/icon-name';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { ConfirmService } from '@core/platform/confirm.service';
import { ToastService } from '@core/platform/toast.service';
import { ButtonComponent } from '@kit/button/button.component';
import { TagComponent } from '@kit/tag/tag.component';
import { PostContentComponent } from '../content/post-content.component';
import { BaseDraftEntityWithPermissionsProperty } from '../records/base-draft-entity-with-permissions';
import type { Draft } from '../records/draft';
import { Post } from '../records/post';
import { PostsModalFormsModule } from '../writing/posts-modal-forms.module';
import { PostsModalFormsService } from '../writing/posts-modal-forms.service';
import { DraftsActionsService } from './drafts-actions.service';
import { DraftsApiModule } from './drafts-api.module';
import { DraftsApiService } from './drafts-api.service';
import { PostTeamsWithTrainingGroupsComponent } from './post-teams-with-training-groups.component';

/** A post that was begun, to be continued or thrown away. */
@Component({
  selector: 'qor-post-draft',
  imports: [
    ButtonComponent,
    DraftsApiModule,
    PostContentComponent,
    PostTeamsWithTrainingGroupsComponent,
    PostsModalFormsModule,
    TagComponent,
    TranslocoPipe,
  ],
  template: `
    @let post = this.post();
    @if (post.title) {
      <h2>{{ post.title }}</h2>
    }
    <qor-post-content [post]="post" />
    <div class="about">
      @if (!isOnTeamBoard() || post.training_group_ids?.length) {
        <qor-post-teams-with-training-groups
          [post]="post"
          [showTeam]="!isOnTeamBoard()"
          [teamGroupPrefix]="isOnTeamBoard() ? '' : '('"
          [teamGroupSuffix]="isOnTeamBoard() ? '' : ')'"
        />
      }
      @for (pill of pills(); track pill.icon) {
        <qor-tag
          role="img"
          iconSize="14"
          qorAtom="light"
          [attr.aria-label]="(pill.label | transloco) + ' ' + pill.count"
          [iconName]="pill.icon"
          [value]="pill.count"
        />
      }
    </div>
    <qor-button [isLoading]="isDraftLoading()" (click)="editDraft()">{{
      'shared/actions.continue.val' | transloco
    }}</qor-button>
    <qor-button color="danger" fill="transparent" (click)="deleteDraft()">{{
      'shared/actions.delete.val' | transloco
    }}</qor-button>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-2);
      padding: var(--qor-space-4) var(--qor-space-4) var(--qor-space-2);
      border: 1.5px dashed var(--theme-color-medium-text);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
    }

    h2 {
      margin: 0;
      font-size: var(--qor-text-l);
      font-weight: 650;
      overflow-wrap: anywhere;
    }

    qor-post-content {
      font-size: var(--qor-text-m);
    }

    .about {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--qor-space-1) var(--qor-space-2);
      padding-top: var(--qor-space-2);
      border-top: 0.55px solid var(--theme-line);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);

      &:not(:has(*)) {
        display: none;
      }
    }
  `,
})
export class PostDraftComponent {
  private readonly draftsApi = inject(DraftsApiService);
  private readonly actions = inject(DraftsActionsService);
  private readonly forms = inject(PostsModalFormsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly router = inject(Router);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly tellFailure = tellsFailures();
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  readonly draft = input.required<Draft>();
  /** `showTeamBeforeTrainingGroups`: the card stands on the wall of its team, which needs no naming. */
  readonly additionalData = input<{ showTeamBeforeTrainingGroups?: boolean } | null>();

  protected readonly post = linkedSignal(() => toPost(this.draft()));
  protected readonly isOnTeamBoard = computed(() => !!this.additionalData()?.showTeamBeforeTrainingGroups);
  protected readonly isDraftLoading = signal(false);

  protected readonly pills = computed(() => {
    const { choices, images, attachments } = this.post();
    const pills: { icon: IconName; label: string; count: number }[] = [
      { icon: 'poll', label: 'modules.posts/labels.survey.val', count: choices?.length ?? 0 },
      { icon: 'rte-image', label: 'modules.posts/images.labels.photo_gallery.val', count: images?.length ?? 0 },
      { icon: 'app-attachment', label: 'shared/labels.attachments.val', count: attachments?.length ?? 0 },
    ];
    return pills.filter(({ count }) => count);
  });

  /** Goes on with the draft as it is now: another phone may have changed it. */
  protected editDraft(): void {
    const { id } = this.draft();
    if (!id || this.isDraftLoading()) return;
    this.isDraftLoading.set(true);
    this.draftsApi
      .getSingle(id, QUIET_REQUEST)
      .pipe(
        take(1),
        whileOnSamePage(this.router),
        switchMap((draft) => {
          const post = toPost(draft);
          this.post.set(post);
          const options = { teamId: post.team_id as number, presentingElement: this.outlet?.nativeEl };
          return post.id
            ? this.forms.openUpdatePostForm({ ...options, post })
            : this.forms.openCreatePostForm(options, post);
        }),
        finalize(() => this.isDraftLoading.set(false)),
      )
      .subscribe({ error: (error: unknown) => (isGone(error) ? this.leaveList(id) : this.tellFailure(error)) });
  }

  protected deleteDraft(): void {
    this.confirmService
      .confirm({ message: 'modules.drafts/actions.delete.title' })
      .pipe(switchMap(() => this.draftsApi.deleteById(this.draft().id)))
      .subscribe({ error: this.tellFailure });
  }

  /** It has been published or deleted on another phone. */
  private leaveList(id: number): void {
    this.toasts.warning(this.translations.translate('modules.drafts/hints.draft_is_gone.val'));
    this.actions.draftDeleted.next({ draft: { id } });
  }
}

/** The form deletes the draft that the post names. */
function toPost({ id, payload }: Draft): Post {
  return new Post({ ...payload, [BaseDraftEntityWithPermissionsProperty]: id });
}
