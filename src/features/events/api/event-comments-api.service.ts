import { Injectable } from '@angular/core';
import { BaseCommentsApiService } from '@features/comments/api/base-comments-api.service';
import { EventComment } from '../records/event-comment';

@Injectable()
export class EventCommentsApiService extends BaseCommentsApiService<EventComment> {
  readonly endpoint = 'events';
  readonly model = EventComment;
}
