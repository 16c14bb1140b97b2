import { Injectable, inject } from '@angular/core';
import { type MonoTypeOperatorFunction, type Observable, map, of } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { dataOf } from '@core/api/base-api.service';
import { type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import type { PagedResponse } from '@core/query/paged-response';
import { attachMembers, omitMemberRelation } from '@features/comments/api/attach-members';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { Post } from '../records/post';
import { PostViewAnalytics } from '../records/post-view-analytics';
import { PostVote } from '../records/post-vote';

/** The posts on the walls. A new one stands on the wall of each of its teams, so a creation gives one record a team. */
@Injectable()
export class PostsApiService extends CrudApiService<Post, 'create'> {
  static readonly endpoint = 'posts';

  readonly endpoint = PostsApiService.endpoint;
  readonly model = Post;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 60_000;
  override readonly changesAnsweredWithList = ['create'] as const;

  private readonly membersApi = inject(GeneralMembersApiService);

  override getSingle(id: number, requestOptions?: RequestOptions): Observable<Post> {
    omitMember(requestOptions);
    return super.getSingle(id, requestOptions).pipe(this.attachMember());
  }

  override getAll(requestOptions?: RequestOptions): Observable<Post[]> {
    omitMember(requestOptions);
    return super.getAll(requestOptions).pipe(attachMembers(this.membersApi));
  }

  override getAllWithMeta(requestOptions?: RequestOptions): Observable<PagedResponse<Post>> {
    omitMember(requestOptions);
    return super.getAllWithMeta(requestOptions).pipe(
      switchMapToEnd(({ meta, data }) =>
        of(data).pipe(
          attachMembers(this.membersApi),
          map((posts) => ({ meta, data: posts })),
        ),
      ),
    );
  }

  override create(post: Post, requestOptions?: RequestOptions): Observable<Post[]> {
    return super.create(post, requestOptions).pipe(attachMembers(this.membersApi));
  }

  override update(post: Post, requestOptions?: RequestOptions): Observable<Post> {
    return super.update(post, requestOptions).pipe(this.attachMember());
  }

  override updatePart(post: Post, requestOptions?: RequestOptions): Observable<Post> {
    return super.updatePart(post, requestOptions).pipe(this.attachMember());
  }

  /** Every one of them. */
  getPostVotes({ id }: Post, { clearCacheBeforeRequest = false } = {}): Observable<PostVote[]> {
    const { httpOptions } = coerceRequestOptions(createDataGridOptions(withoutPagination));
    return this.buildUrl(`${id}/votes`).pipe(
      switchMapToEnd((url) => this.get<PagedResponse>(url, httpOptions, 0, clearCacheBeforeRequest)),
      map((answer) => dataOf(answer).map((vote) => new PostVote(vote))),
    );
  }

  getPostViewAnalytic({ id }: Post): Observable<PostViewAnalytics> {
    return this.buildUrl(`${id}/analytics`).pipe(
      switchMapToEnd((url) => this.get(url)),
      map((answer) => new PostViewAnalytics(answer)),
    );
  }

  private attachMember(): MonoTypeOperatorFunction<Post> {
    return (post$) =>
      post$.pipe(
        map((post) => [post]),
        attachMembers(this.membersApi),
        map(([post]) => post),
      );
  }
}

function omitMember(requestOptions: RequestOptions | undefined): void {
  omitMemberRelation(coerceRequestOptions(requestOptions).configuration.options);
}
