import { NgTemplateOutlet } from '@angular/common';
import { Component, type TemplateRef, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { type CommentedParent, CommentsListComponent } from '@features/comments/comments-list/comments-list.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import {
  ManagementSecretariatRequestCommentsApiService,
  SecretariatRequestCommentsApiService,
} from '../api/secretariat-request-comments-api.service';
import type { SecretariatRequest } from '../records/secretariat-request';
import { SecretariatRequestComment } from '../records/secretariat-request-comment';

/** The conversation with the club's office about a request. */
@Component({
  selector: 'qor-secretariat-request-comments-list',
  imports: [CommentsListComponent, NgTemplateOutlet, TranslocoPipe],
  template: `
    @if (commentsParentEntity(); as parent) {
      @if (parent.comments_enabled) {
        <qor-comments-list
          class="card"
          [canSendWithoutNotifications]="false"
          [commentsApiService]="commentsApi()"
          [isNestingAllowed]="false"
          [isVisibilityAllowed]="false"
          [model]="model"
          [parentEntity]="parent"
          [replyFormVisible]="canReply()"
        />
      } @else if (commentsDisabledTpl(); as template) {
        <ng-container [ngTemplateOutlet]="template" />
      } @else {
        {{ commentsDisabledText() | transloco }}
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    qor-comments-list {
      padding: var(--qor-space-4);
    }
  `,
})
export class SecretariatRequestCommentsListComponent {
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly apis = {
    general: inject(SecretariatRequestCommentsApiService),
    management: inject(ManagementSecretariatRequestCommentsApiService),
  };

  readonly secretariatRequest = input<SecretariatRequest | null>(null);
  /** In place of a plain line that says why nobody can comment. */
  readonly commentsDisabledTpl = input<TemplateRef<unknown> | null>(null);
  readonly useEndpoint = input<'general' | 'management'>('general');

  protected readonly model = SecretariatRequestComment;
  protected readonly commentsApi = computed(() => this.apis[this.useEndpoint()]);
  protected readonly commentsParentEntity = computed((): CommentedParent | null => {
    const request = this.secretariatRequest();
    if (!request) return null;
    const { id, comments_count, comments_enabled_effective } = request;
    return { id, comments_count: comments_count ?? 0, comments_enabled: !!comments_enabled_effective };
  });

  protected readonly canReply = computed(() => {
    const object = this.secretariatRequest();
    return this.useEndpoint() === 'general' || this.permissions.canActiveMember({ object, permission: 'write' });
  });

  /** The key of the text. */
  readonly commentsDisabledText = computed(() =>
    this.secretariatRequest()?.isCustomType
      ? 'modules.secretariat_requests/labels.disabled_comments_for_category.val'
      : 'modules.secretariat_requests/labels.comments_unavailable.val',
  );
}
