import { inject } from '@angular/core';
import { EMPTY, type Observable, concatMap, filter, from, map, mergeMap, of, switchMap, take, tap } from 'rxjs';
import { type ApiId, BaseApiService, dataOf } from '@core/api/base-api.service';
import { type HttpOptions, type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import type { Sending } from '@core/api/sends-once';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions, modifyDataGridOptions } from '@core/query/create-data-grid-options';
import {
  sortByCreatedDesc,
  withFilter,
  withRelations,
  withSort,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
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

  /** For `sendsOnce()`. `known` are the comments beside the new one; without them nobody can tell what has arrived. */
  creation(parentId: ApiId, comment: C, known: readonly C[] | null | undefined, options: DataGridOptions): Sending<C> {
    return {
      send: (request) => this.create(parentId, comment, { ...request, options }),
      arrived$: known ? this.findArrived(parentId, comment, known, options) : EMPTY,
      handleCopies: (copies) => from(copies).pipe(concatMap((copy) => this.delete(copy, QUIET_REQUEST))),
    };
  }

  /** The same words of the same member, newer than all that were known before. */
  private findArrived(
    parentId: ApiId,
    { parent_id, member_id, content }: C,
    known: readonly C[],
    answerOptions: DataGridOptions,
  ): Observable<C> {
    const siblings = withFilter('parent_id', FilterOperator.EQUAL, parent_id ?? null);
    const options = createDataGridOptions(siblings, sortByCreatedDesc);
    const knownIds = new Set(known.map(({ id }) => id));
    return this.getAllWithMeta(parentId, { ...QUIET_REQUEST, options }).pipe(
      take(1),
      mergeMap(({ data }) => {
        const firstKnown = data.findIndex(({ id }) => knownIds.has(id));
        return data.slice(0, firstKnown < 0 ? data.length : firstKnown);
      }),
      filter((comment) => comment.member_id === member_id && comment.content?.trim() === content?.trim()),
      concatMap(({ id }) => this.getSingle(parentId, id, { ...QUIET_REQUEST, options: answerOptions }).pipe(take(1))),
      tap(() => this.clearCache()),
    );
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
