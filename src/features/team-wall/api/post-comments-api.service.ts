import { Injectable } from '@angular/core';
import { BaseCommentsApiService } from '@features/comments/api/base-comments-api.service';
import { PostComment } from '../records/post-comment';

@Injectable()
export class PostCommentsApiService extends BaseCommentsApiService<PostComment> {
  readonly endpoint = 'posts';
  readonly model = PostComment;
}
