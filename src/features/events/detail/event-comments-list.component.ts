import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { type CommentedParent, CommentsListComponent } from '@features/comments/comments-list/comments-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { CanActiveMemberPipe } from '@session/permissions/can-active-member.pipe';
import { EventCommentsApiService } from '../api/event-comments-api.service';
import { EventsApiModule } from '../api/events-api.module';
import { EventsUserViewRecordsModule, EventsUserViewRecordsService } from '../events-user-view-records.service';
import type { Event } from '../records/event';
import { EventComment } from '../records/event-comment';

@Component({
  selector: 'qor-event-comments-list',
  imports: [
    CanActiveMemberPipe,
    CommentsListComponent,
    EventsApiModule,
    EventsUserViewRecordsModule,
    NoResultsComponent,
    TranslocoPipe,
  ],
  template: `
    @if (event().comments_enabled) {
      <qor-comments-list
        class="card"
        [canSendWithoutNotifications]="{ object: event(), permission: 'manage' } | qorCanActiveMember"
        [commentsApiService]="commentsApi"
        [model]="model"
        [parentEntity]="parent()"
        (userViewComments)="handleUserViewedComments($event)"
      />
    } @else {
      <qor-no-results
        illustration="comments-disabled-dualtone"
        [title]="'modules.comments/labels.comments_disabled.val' | transloco"
      />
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
export class EventCommentsListComponent {
  private readonly viewRecords = inject(EventsUserViewRecordsService);

  readonly event = input.required<Event>();

  protected readonly commentsApi = inject(EventCommentsApiService);
  protected readonly model = EventComment;
  protected readonly parent = computed<CommentedParent>(() => {
    const { id, comments_count, comments_enabled } = this.event();
    return { id, comments_count: comments_count ?? 0, comments_enabled: !!comments_enabled };
  });

  protected handleUserViewedComments(ids: readonly number[]): void {
    this.viewRecords.userViewedEventComments(ids, UserViewRecordSource.manual);
  }
}
