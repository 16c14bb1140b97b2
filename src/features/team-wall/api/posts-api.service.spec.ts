import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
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
});
