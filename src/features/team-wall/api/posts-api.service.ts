import { Injectable, inject } from '@angular/core';
import {
  type MonoTypeOperatorFunction,
  type Observable,
  catchError,
  concatMap,
  defaultIfEmpty,
  filter,
  map,
  of,
  switchMap,
  take,
} from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { dataOf } from '@core/api/base-api.service';
import { type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  sortByCreatedDesc,
  withFilter,
  withPagination,
  withRelations,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { attachMembers, omitMemberRelation } from '@features/comments/api/attach-members';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { Post } from '../records/post';
import { PostViewAnalytics } from '../records/post-view-analytics';
import { PostVote } from '../records/post-vote';

/** Copies follow each other at once. */
const COPY_MS = 60_000;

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
    return super.getSingle(id, requestOptions).pipe(
      map((post) => [post]),
      attachMembers(this.membersApi),
      map(([post]) => post),
    );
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
    return super.create(post, requestOptions).pipe(this.attachMembersIfPossible());
  }

  /** When the newest post of a wall was written, by the gateway's clock; 0 on an empty wall. */
  findNewestTime(teamId: number): Observable<number> {
    const options = createDataGridOptions(...newestOnWall(teamId), withPagination(1));
    return this.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      map(([newest]) => newest?.created_at?.getTime() ?? 0),
    );
  }

  /**
   * What an attempt to publish the post has left on a wall: the same post of the same member, written after `newestTime`.
   * Ends without a value when there is nothing.
   */
  findArrived(sent: Post, teamId: number, newestTime: number, options: DataGridOptions): Observable<Post[]> {
    return this.findSame(sent, teamId, newestTime).pipe(
      map(([arrived]) => arrived),
      filter((arrived) => arrived !== undefined),
      switchMap(({ id }) => this.getSingle(id, { ...QUIET_REQUEST, options })),
      map((post) => [post]),
    );
  }

  /**
   * A browser whose connection breaks before the answer sends the request again by itself, and the gateway publishes once
   * more. Takes back what stands on a wall twice since `newestTime`, and gives what is gone.
   */
  deleteCopies(published: Post, teamId: number, newestTime: number): Observable<Post> {
    const publishedTime = published.created_at?.getTime() ?? Infinity;
    return this.findSame(published, teamId, Math.max(newestTime, publishedTime - COPY_MS)).pipe(
      // Both parents may write for their child.
      map((posts) => posts.filter(({ created_by_user_id: author }) => author === published.created_by_user_id)),
      switchMap((same) => {
        const kept = same.find(({ id }) => id === published.id) ?? same[0];
        return same.filter((post) => post !== kept);
      }),
      concatMap((copy) => this.deleteById(copy.id, QUIET_REQUEST).pipe(map(() => copy))),
    );
  }

  private findSame(one: Post, teamId: number, newestTime: number): Observable<Post[]> {
    const options = createDataGridOptions(...newestOnWall(teamId), withRelations(['images', 'attachments']));
    return this.getAll({ ...QUIET_REQUEST, clearCacheBeforeRequest: true, options }).pipe(
      take(1),
      map((posts) =>
        posts.filter(
          (post) =>
            post.member_id === one.member_id &&
            (post.created_at?.getTime() ?? 0) > newestTime &&
            contentOf(post) === contentOf(one),
        ),
      ),
    );
  }

  override update(post: Post, requestOptions?: RequestOptions): Observable<Post> {
    return super.update(post, requestOptions).pipe(this.attachMemberIfPossible());
  }

  override updatePart(post: Post, requestOptions?: RequestOptions): Observable<Post> {
    return super.updatePart(post, requestOptions).pipe(this.attachMemberIfPossible());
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

  /** The change is made: whoever hears of a failure now would make it again. Posts show their author without it, too. */
  private attachMembersIfPossible(): MonoTypeOperatorFunction<Post[]> {
    return switchMap((posts) =>
      of(posts).pipe(
        attachMembers(this.membersApi),
        catchError(() => of(posts)),
        defaultIfEmpty(posts),
      ),
    );
  }

  private attachMemberIfPossible(): MonoTypeOperatorFunction<Post> {
    return (post$) =>
      post$.pipe(
        map((post) => [post]),
        this.attachMembersIfPossible(),
        map(([post]) => post),
      );
  }
}

function omitMember(requestOptions: RequestOptions | undefined): void {
  omitMemberRelation(coerceRequestOptions(requestOptions).configuration.options);
}

const newestOnWall = (teamId: number) => [withFilter('team_id', FilterOperator.EQUAL, teamId), sortByCreatedDesc];

/** The words, pictures and files: the gateway may have put the markup in order, and marked the videos in it. */
function contentOf({ title, content, images, attachments }: Post): string {
  const { body } = new DOMParser().parseFromString(content ?? '', 'text/html');
  const words = `${title ?? ''} ${body.textContent}`.replaceAll(/\s+/g, ' ').trim();
  const pictures = (images ?? []).map(({ image_id }) => image_id);
  const files = (attachments ?? []).map(({ relation_id }) => relation_id);
  return JSON.stringify([words, pictures, files]);
}
