import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { GeneralMembersApiService } from '@features/members/api/general-members-api.service';
import { Member } from '@features/members/records/member';
import { Post } from '../records/post';
import { PostsApiService } from './posts-api.service';

describe('PostsApiService', () => {
  const getAllByIds = vi.fn();
  let posts: PostsApiService;
  let gateway: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideApiTesting(),
        PostsApiService,
        { provide: GeneralMembersApiService, useValue: { getAllByIds } },
      ],
    });
    posts = TestBed.inject(PostsApiService);
    gateway = TestBed.inject(HttpTestingController);
  });

  it('gives each post its member, and the same answer to whoever asks within a minute', () => {
    getAllByIds.mockReturnValue(of([new Member({ id: 81 })]));
    const heard = vi.fn();
    posts.getAllWithMeta().subscribe(heard);
    posts.getAllWithMeta().subscribe(heard);
    const data = [{ id: 1, member_id: 81 }, { id: 2 }];
    gateway.expectOne('/api/v2/posts').flush({ data, meta: { item_count: 2 } });
    expect(heard).toHaveBeenCalledTimes(2);
    expect(heard.mock.lastCall?.[0].data.map(({ member }: Post) => member?.id)).toEqual([81, undefined]);
  });

  it('has published a post even when nobody can be found out about its author', () => {
    getAllByIds.mockReturnValue(throwError(() => new Error('offline')));
    const heard = vi.fn();
    posts.create(new Post({ content: 'Hi' })).subscribe(heard);
    gateway.expectOne('/api/v2/posts').flush({
      data: [
        { id: 1, member_id: 81 },
        { id: 2, member_id: 81 },
      ],
    });
    expect(heard.mock.lastCall?.[0].map(({ id }: Post) => id)).toEqual([1, 2]);
  });

  it.each<[string, object, boolean]>([
    ['its own, with the video marked in it', {}, true],
    ["somebody else's with the same words", { member_id: 71 }, false],
    ["this morning's with the same words", { created_at: '2026-05-02 08:00:00' }, false],
    ['another one of the same member', { content: '<p>See you there</p>' }, false],
  ])('after a lost answer looks for the post itself: %s', (_, difference, isFound) => {
    getAllByIds.mockReturnValue(of([]));
    const sent = new Post({ member_id: 81, content: '<p>Look: <a href="https://a.example/v">that goal</a></p>' });
    const heard = vi.fn();
    posts.findArrived(sent, 9, new Date('2026-05-02T17:59:00').getTime(), createDataGridOptions()).subscribe(heard);
    const content = '<p>Look: <a href="https://a.example/v" data-meta-id="v">that goal</a></p>';
    const stored = { id: 5, member_id: 81, created_at: '2026-05-02 18:00:00', content, ...difference };
    gateway.expectOne(({ url }) => url === '/api/v2/posts').flush({ data: [stored], meta: {} });
    gateway.match('/api/v2/posts/5').forEach((request) => request.flush(stored));
    expect(heard.mock.calls.map(([[post]]) => (post as Post).id)).toEqual(isFound ? [5] : []);
  });

  it('takes back what was published twice, and nothing else', () => {
    getAllByIds.mockReturnValue(of([]));
    const published = {
      id: 7,
      member_id: 81,
      created_by_user_id: 8,
      created_at: '2026-05-02 18:00:01',
      content: '<p>Photos!</p>',
      images: [{ image_id: 3 }],
    };
    const others = [
      { ...published, id: 8, images: [{ image_id: 4 }] },
      { ...published, id: 6, created_at: '2026-05-02 18:00:00' },
      { ...published, id: 5, member_id: 71 },
      { ...published, id: 3, created_by_user_id: 9 },
      { ...published, id: 4, created_at: '2026-05-02 17:59:30' },
    ];
    const newestTime = new Date('2026-05-02T17:59:30').getTime();
    const heard = vi.fn();
    posts.deleteCopies(new Post(published), 9, newestTime).subscribe(({ id }) => heard(id));
    gateway.expectOne(({ method }) => method === 'GET').flush({ data: [published, ...others], meta: {} });
    gateway.expectOne({ method: 'DELETE', url: '/api/v2/posts/6' }).flush(null);
    expect(heard.mock.calls).toEqual([[6]]);
  });
});
