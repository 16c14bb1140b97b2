import { Injectable } from '@angular/core';
import { type MonoTypeOperatorFunction, type Observable, map, switchMap, take, tap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { PostChoice } from '../records/post-choice';
import { PostVote } from '../records/post-vote';
import { PostsApiService } from './posts-api.service';

@Injectable()
export class PostVotesApiService extends BaseApiService {
  readonly endpoint = 'post-votes';

  vote({ id }: PostChoice): Observable<PostVote> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { post_choice_id: id })),
      this.forgetPosts(),
      map((answer) => new PostVote(answer)),
    );
  }

  unVote({ id }: PostVote): Observable<unknown> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url)),
      this.forgetPosts(),
    );
  }

  /** They hold the counts. */
  private forgetPosts<T>(): MonoTypeOperatorFunction<T> {
    return tap(() => this.apiCache.clearEndpoint(PostsApiService.endpoint));
  }
}
