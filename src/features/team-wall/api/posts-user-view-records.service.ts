import { Injectable, inject } from '@angular/core';
import { ApiCacheService } from '@core/api/api-cache.service';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { PostsApiService } from './posts-api.service';

/** Marks posts and comments as read. Nobody waits for it, and nobody hears when it fails. */
@Injectable()
export class PostsUserViewRecordsService {
  private readonly viewRecords = inject(UserViewRecordsApiService);
  private readonly apiCache = inject(ApiCacheService);

  userViewedPost(postId: number, source: UserViewRecordSource): void {
    this.send(UserViewRecordReferenceType.board_post, source, withFilter('id', FilterOperator.EQUAL, postId));
  }

  userViewedAllTeamPosts(teamId: number, source: UserViewRecordSource): void {
    this.send(
      UserViewRecordReferenceType.board_post,
      source,
      withFilter('team_id', FilterOperator.EQUAL, teamId),
      withFilter('my_marked_seen', FilterOperator.EQUAL, false),
    );
  }

  userViewedPostComments(commentIds: readonly number[] | null | undefined, source: UserViewRecordSource): void {
    const ids = [...new Set(commentIds ?? [])];
    if (!ids.length) return;
    this.send(UserViewRecordReferenceType.board_post_comment, source, withFilter('id', FilterOperator.IN, ids));
  }

  private send(type: UserViewRecordReferenceType, source: UserViewRecordSource, ...filters: DataGridModifier[]): void {
    this.viewRecords
      .create(type, createDataGridOptions(...filters).filter, source)
      // Posts say whether they have been seen.
      .subscribe(() => this.apiCache.clearEndpoint(PostsApiService.endpoint));
  }
}
