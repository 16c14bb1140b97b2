import { inject } from '@angular/core';
import { type Observable, map, of, switchMap, take, tap } from 'rxjs';
import { type ApiId, BaseApiService, dataOf } from '@core/api/base-api.service';
import { type HttpOptions, type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import type { CommentClass, CommentOfParent } from '../comment-of-parent';
import { attachMembers, omitMemberRelation } from './attach-members';

/**
 * Comments below the records of an endpoint, such as "posts". A change clears the cache of that endpoint: its records count
 * their comments.
 */
export abstract class BaseCommentsApiService<C extends CommentOfParent = CommentOfParent> extends BaseApiService {
  static readonly commentsEndpoint = 'comments';
  static readonly responsesEndpoint = 'responses';

  abstract readonly model: CommentClass<C>;

  protected readonly membersApiService = inject(GeneralMembersApiService);

  create(parentId: ApiId, comment: C, requestOptions?: RequestOptions): Observable<C> {
    return this.change(parentId, undefined, requestOptions, (url, http) =>
      this.httpClient.post(url, comment.inCreateFormat, http),
    ).pipe(map((answer) => this.initializeModel(answer)));
  }

  updatePart(parentId: ApiId, comment: C, requestOptions?: RequestOptions): Observable<C> {
    return this.change(parentId, comment.id, requestOptions, (url, http) =>
      this.httpClient.patch(url, comment.inUpdateFormat, http),
    ).pipe(map((answer) => this.initializeModel(answer)));
  }

  delete(comment: C, requestOptions?: RequestOptions): Observable<unknown> {
    return this.change(comment.base_entity_id as ApiId, comment.id, requestOptions, (url, http) =>
      this.httpClient.delete(url, http),
    );
  }

  getSingle(parentId: ApiId, commentId: ApiId, requestOptions?: RequestOptions): Observable<C> {
    const { httpOptions } = coerceRequestOptions(requestOptions);
    return this.buildCommentsUrl(parentId, commentId).pipe(
      switchMapToEnd((url) => this.get(url, httpOptions)),
      map((answer) => this.initializeModel(answer)),
    );
  }

  getAllWithMeta(parentId: ApiId, requestOptions?: RequestOptions): Observable<PagedResponse<C>> {
    omitMemberRelation(coerceRequestOptions(requestOptions).configuration.options);
    const { httpOptions } = coerceRequestOptions(requestOptions);
    return this.buildCommentsUrl(parentId).pipe(
      switchMapToEnd((url) => this.get<PagedResponse | null>(url, httpOptions)),
      switchMapToEnd((answer) => {
        const { meta } = answer ?? emptyPagedResponse;
        return this.readList(answer).pipe(map((data) => ({ meta, data })));
      }),
    );
  }

  /** All of them, the oldest first. */
  getResponses(parentId: ApiId, commentId: ApiId, requestOptions?: RequestOptions): Observable<C[]> {
    const { configuration } = coerceRequestOptions(requestOptions);
    const options = modifyDataGridOptions(
      configuration.options ?? new DataGridOptions(),
      withSort('created_at', 'ascend'),
      withRelations(['responses_count']),
      withoutPagination,
    );
    const { httpOptions } = coerceRequestOptions({ ...configuration, options });
    return this.buildCommentsUrl(parentId, commentId, BaseCommentsApiService.responsesEndpoint).pipe(
      switchMapToEnd((url) => this.get<PagedResponse | null>(url, httpOptions)),
      switchMapToEnd((answer) => this.readList(answer)),
    );
  }

  initializeModel(data: unknown): C {
    return new this.model(data);
  }

  private readList(answer: PagedResponse | null): Observable<C[]> {
    return of(dataOf(answer).map((comment) => this.initializeModel(comment))).pipe(
      attachMembers(this.membersApiService),
    );
  }

  private buildCommentsUrl(parentId: ApiId, ...below: readonly ApiId[]): Observable<string> {
    return this.buildUrl([parentId, BaseCommentsApiService.commentsEndpoint, ...below].join('/'));
  }

  private change<R>(
    parentId: ApiId,
    commentId: ApiId | undefined,
    requestOptions: RequestOptions | undefined,
    send: (url: string, httpOptions: HttpOptions) => Observable<R>,
  ): Observable<R> {
    const { httpOptions } = coerceRequestOptions(requestOptions);
    return this.buildCommentsUrl(parentId, ...(commentId === undefined ? [] : [commentId])).pipe(
      take(1),
      switchMap((url) => send(url, httpOptions)),
      tap(() => this.clearCache()),
    );
  }
}
