import { HttpTestingController } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withSort } from '@core/query/data-grid-modifiers';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { Member } from '@features/members/records/member';
import { PostComment } from '@features/team-wall/records/post-comment';
import { BaseCommentsApiService } from './base-comments-api.service';

@Injectable()
class SomeCommentsApiService extends BaseCommentsApiService<PostComment> {
  readonly endpoint = 'posts';
  readonly model = PostComment;
}

describe('BaseCommentsApiService', () => {
  const getAllByIds = vi.fn((ids: readonly number[]) => of([new Member({ id: ids[0] })]));
  let comments: SomeCommentsApiService;
  let gateway: HttpTestingController;

  beforeEach(() => {
    getAllByIds.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideApiTesting(),
        SomeCommentsApiService,
        { provide: GeneralMembersApiService, useValue: { getAllByIds } },
      ],
    });
    comments = TestBed.inject(SomeCommentsApiService);
    gateway = TestBed.inject(HttpTestingController);
  });

  it('asks once for all members of a page, and never asks the comments for them', () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    const heard = vi.fn();
    comments.getAllWithMeta(9, createDataGridOptions(withRelations(['member', 'responses_count']))).subscribe(heard);
    const data = [{ id: 1, member_id: 81 }, { id: 2, member_id: 82 }, { id: 3 }];
    gateway.expectOne('/api/v2/posts/9/comments?with=responses_count').flush({ data, meta: { item_count: 3 } });
    expect(getAllByIds).toHaveBeenCalledExactlyOnceWith([81, 82]);
    const answer = heard.mock.lastCall?.[0];
    expect(answer.data.map(({ member }: PostComment) => member?.id)).toEqual([81, undefined, undefined]);
    expect(answer.meta).toEqual({ item_count: 3 });
    expect(warn).toHaveBeenCalledOnce();
  });

  it('reads all answers to a comment, the oldest first', () => {
    const heard = vi.fn();
    comments.getResponses(9, 2, createDataGridOptions(withSort('id', 'ascend'))).subscribe(heard);
    const query = 'paginated=0&sort=created_at,id&with=responses_count';
    gateway.expectOne(`/api/v2/posts/9/comments/2/responses?${query}`).flush(null);
    expect(heard).toHaveBeenCalledExactlyOnceWith([]);
    expect(getAllByIds).not.toHaveBeenCalled();
  });

  it('forgets what is known of the parents after a change that was accepted', () => {
    const clearEndpoint = vi.spyOn(TestBed.inject(ApiCacheService), 'clearEndpoint');
    const comment = new PostComment({ id: 7, base_entity_id: 9, content: 'Hello' });
    comments.create(9, comment).subscribe({ error: () => undefined });
    const creation = gateway.expectOne({ method: 'POST', url: '/api/v2/posts/9/comments' });
    expect(creation.request.body).toEqual({ parent_id: null, content: 'Hello', post_id: 9 });
    creation.flush(null, { status: 500, statusText: 'Server error' });
    expect(clearEndpoint).not.toHaveBeenCalled();
    comments.updatePart(9, comment).subscribe();
    const change = gateway.expectOne({ method: 'PATCH', url: '/api/v2/posts/9/comments/7' });
    expect(change.request.body).toEqual({ content: 'Hello' });
    change.flush({});
    comments.delete(comment).subscribe();
    gateway.expectOne({ method: 'DELETE', url: '/api/v2/posts/9/comments/7' }).flush(null);
    expect(clearEndpoint.mock.calls).toEqual([['posts'], ['posts']]);
  });
});
