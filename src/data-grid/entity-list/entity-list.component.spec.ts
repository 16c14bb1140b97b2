import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, Subject, of, switchMap, throwError } from 'rxjs';
import type { RequestOptions } from '@core/api/request-options';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { ToastService } from '@core/platform/toast.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination } from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { provideGridTesting } from '@data-grid/testing/provide-grid-testing';
import { EntityListComponent } from './entity-list.component';
import { IsPageCenterPipe } from './is-page-center.pipe';
import type { CreatedItemsChange, DeletedItemsChange, UpdatedItemsChange } from './list-changes';
import type { ListAnswer } from './versatile-entity-list.component';

class Post extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') text?: string;
  @Field('String') author?: string;
}

/** Serves the posts `first` to `last` as the gateway would. */
function serve(last: number, first = 1) {
  const total = last - first + 1;
  const asked: string[] = [];
  const load = (request: RequestOptions): Observable<ListAnswer<Post>> => {
    const { page, perPage } = (request instanceof DataGridOptions ? request : request.options)?.paginator ?? {};
    if (!page || !perPage) throw new Error('Every request asks for a page.');
    asked.push(
      `${page}/${perPage}${(request as { clearCacheBeforeRequest?: boolean }).clearCacheBeforeRequest ? '!' : ''}`,
    );
    const start = (page - 1) * perPage;
    const count = Math.max(0, Math.min(perPage, total - start));
    const data = Array.from({ length: count }, (_, index) => new Post({ id: first + start + index, author: 'Ann' }));
    return of({ data, meta: { item_count: total, page_count: Math.ceil(total / perPage) } });
  };
  return { asked, load };
}

describe('EntityListComponent', () => {
  const event = { target: { complete: vi.fn(() => Promise.resolve()) } };

  afterEach(() => vi.useRealTimers());

  beforeEach(() => {
    event.target.complete.mockClear();
    TestBed.configureTestingModule({
      providers: [provideGridTesting(), { provide: ToastService, useValue: {} }],
    });
  });

  function open(inputs: Record<string, unknown>) {
    const fixture = TestBed.createComponent(EntityListComponent<Post>);
    const set = (changes: Record<string, unknown>): void => {
      for (const [name, value] of Object.entries(changes)) fixture.componentRef.setInput(name, value);
      fixture.detectChanges();
    };
    set({ options: createDataGridOptions(withPagination()), ...inputs });
    const list = fixture.componentInstance;
    const ids = (): unknown[] => list.data().map(({ id }) => id);
    return { fixture, list, set, ids };
  }

  it.each([
    ['the size of the query', 100, 25, undefined, ['1/25', '2/24', '3/24', '4/24', '5/24']],
    ['a fixed size', 35, 25, 10, ['1/10', '2/10', '3/10', '4/10']],
  ])('loads every record once with %s', (_, total, perPage, itemsPerPageCount, expected) => {
    vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
    const { asked, load } = serve(total);
    const options = createDataGridOptions(withPagination(perPage));
    const { list, ids } = open({ options, dataLoader: load, itemsPerPageCount });
    for (let more = 0; more < 9; more++) {
      list.loadMore(event);
      vi.runAllTimers();
    }
    expect(ids()).toEqual(Array.from({ length: total }, (_, index) => index + 1));
    expect(asked).toEqual(expected);
    expect(event.target.complete).toHaveBeenCalledTimes(9);
    expect(options.paginator).toMatchObject({ page: 1, perPage });
  });

  it('is read again as far down as people have come, and goes on from there', () => {
    vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
    const { asked, load } = serve(80);
    const answer$ = new Subject<void>();
    let served = load;
    const isRenewal = (request: RequestOptions) => 'clearCacheBeforeRequest' in request;
    const dataLoader = (request: RequestOptions) =>
      isRenewal(request) ? answer$.pipe(switchMap(() => served(request))) : served(request);
    const { list, ids } = open({ dataLoader });
    const loadMore = () => {
      list.loadMore(event);
      vi.runAllTimers();
    };
    const range = (first: number, last: number) =>
      Array.from({ length: last - first + 1 }, (_, index) => first + index);

    loadMore();
    list.renew().subscribe();
    answer$.next();
    expect(ids()).toEqual(range(1, 50));
    expect(asked).toEqual(['1/25', '2/24', '1/50!']);
    // Others have written three posts since, and whoever scrolls on before the answer is there misses nothing.
    const later = serve(80, -2);
    served = later.load;
    list.renew().subscribe();
    loadMore();
    answer$.next();
    answer$.next();
    expect(ids()).toEqual(range(-2, 72));
    loadMore();
    expect(ids()).toEqual(range(-2, 80));
    expect(list.isAllDataLoaded()).toBe(true);
    expect(list.currentPage()).toBe(list.pageCount());
    expect(later.asked).toEqual(['3/25', '1/50!', '1/75!', '4/24']);
  });

  it('has an end, also for whom others add a record on top meanwhile', () => {
    vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
    let served = serve(60);
    const { list, ids } = open({ dataLoader: (request: RequestOptions) => served.load(request) });
    served = serve(60, 0);
    for (let more = 0; more < 9; more++) {
      list.loadMore(event);
      vi.runAllTimers();
    }
    expect(ids()).toEqual(Array.from({ length: 60 }, (_, index) => index + 1));
    expect([list.isAllDataLoaded(), served.asked.length]).toEqual([true, 2]);
  });

  it('keeps what is shown until there is a newer first page', () => {
    vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
    const tellFailure = vi.fn();
    const late$ = new Subject<ListAnswer<Post>>();
    let load = serve(60).load;
    const { list, ids } = open({ dataLoader: (request: RequestOptions) => load(request) });
    list.loadMore(event);
    vi.runAllTimers();
    load = () => throwError(() => new Error('offline'));
    list.renewFirstPage(tellFailure).subscribe();
    expect([ids().length, list.isAllDataLoaded(), tellFailure.mock.calls.length]).toEqual([25, false, 1]);
    load = () => late$;
    list.loadMore(event);
    load = serve(60, 0).load;
    list.renewFirstPage(tellFailure).subscribe();
    late$.next({ data: [new Post({ id: 30 })], meta: { item_count: 60 } });
    vi.runAllTimers();
    expect(ids()).toEqual(Array.from({ length: 25 }, (_, index) => index));
    expect(tellFailure).toHaveBeenCalledTimes(1);
  });

  it('keeps late answers out of a newer list', () => {
    const late$ = new Subject<ListAnswer<Post>>();
    const { load } = serve(60);
    const { list, set, ids } = open({ dataLoader: load });
    set({ dataLoader: (request: RequestOptions) => (request instanceof DataGridOptions ? late$ : load(request)) });
    list.loadMore(event);
    list.loadMore(event);
    expect(list.dataLoading()).toBe(true);
    expect(event.target.complete).not.toHaveBeenCalled();
    set({ dataLoader: serve(2).load });
    late$.next({ data: [new Post({ id: 30 })], meta: { item_count: 60 } });
    expect(ids()).toEqual([1, 2]);
    expect(list.dataLoading()).toBe(false);
    expect(event.target.complete).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['fails', throwError(() => new Error('offline'))],
    ['ends without an answer', EMPTY],
  ])('says so when the first page %s, and loads it at the next attempt', (_, failure$) => {
    const { list, set, fixture } = open({ dataLoader: () => failure$ });
    expect(list.hasFailed()).toBe(true);
    expect(list.pageCount()).toBeUndefined();
    expect(fixture.nativeElement.querySelector('[role=alert]')).not.toBeNull();
    set({ dataLoader: serve(3).load });
    expect(list.data()).toHaveLength(3);
    expect(fixture.nativeElement.querySelector('[role=alert]')).toBeNull();
  });

  it('follows changes from elsewhere, from the latest source only', () => {
    const created$ = new Subject<CreatedItemsChange<Post>>();
    const updated$ = new Subject<UpdatedItemsChange<Post>>();
    const deleted$ = new Subject<DeletedItemsChange<Post>>();
    const { list, set, ids } = open({
      dataLoader: serve(3).load,
      createdItemsLoader: () => created$,
      updatedItemsLoader: () => updated$,
      deletedItemsLoader: () => deleted$,
    });
    created$.next({
      items: [{ item: new Post({ id: 3 }) }, { item: new Post({ id: 4 }) }],
      ignoreAlreadyExistingItems: true,
    });
    updated$.next({ items: [{ item: { id: 2, text: 'New' } }, { item: { id: 99 } }], itemType: Post });
    deleted$.next({ items: [{ item: { id: 1 } }] });
    expect(ids()).toEqual([4, 2, 3]);
    expect(list.data()[1]).toMatchObject({ text: 'New', author: 'Ann' });

    set({ createdItemsLoader: null });
    expect(created$.observed).toBe(false);
  });

  it('leaves nothing out between what has come and what was there', () => {
    const created$ = new Subject<CreatedItemsChange<Post>>();
    const { asked, load } = serve(9);
    const { ids } = open({ dataLoader: load, createdItemsLoader: () => created$ });
    const announce = (...items: number[]) =>
      created$.next({
        items: items.map((id) => ({ item: new Post({ id }) })),
        ignoreAlreadyExistingItems: true,
        areNewestOnly: true,
      });
    announce(12, 1);
    expect(ids()[0]).toBe(12);
    expect(asked).toHaveLength(1);
    announce(20, 19);
    expect(asked.at(-1)).toBe('1/25!');
    expect(ids()).toEqual([20, 19, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
  });

  it('goes on earlier when the query no longer finds what is shown', () => {
    const { asked, load } = serve(60);
    const { list } = open({ dataLoader: load, isOutOfQuery: ({ id }: Post) => id <= 9 });
    list.loadMore(event);
    expect(asked).toEqual(['1/25', '2/16']);
  });

  it('shows what has changed while the first page was on its way', () => {
    const answer$ = new Subject<ListAnswer<Post>>();
    const created$ = new Subject<CreatedItemsChange<Post>>();
    const deleted$ = new Subject<DeletedItemsChange<Post>>();
    const { list, ids } = open({
      dataLoader: () => answer$,
      createdItemsLoader: () => created$,
      deletedItemsLoader: () => deleted$,
    });
    created$.next({ items: [{ item: new Post({ id: 9 }) }, { item: new Post({ id: 3 }) }] });
    deleted$.next({ items: [{ item: { id: 1 } }] });
    answer$.next({ data: [3, 2, 1].map((id) => new Post({ id })), meta: { item_count: 30 } });
    expect(ids()).toEqual([9, 3, 2]);
    expect(list.isAllDataLoaded()).toBe(false);
  });
});

describe('isPageCenter', () => {
  it.each([
    [25, [13, 26, 39]],
    [24, [12, 24, 36]],
    [10, [5, 10, 15, 20, 25, 30, 35, 40]],
  ])('marks the centres of pages of %i', (size, centres) => {
    const pipe = new IsPageCenterPipe();
    const positions = Array.from({ length: 40 }, (_, index) => index + 1);
    expect(positions.filter((position) => pipe.transform(size, position))).toEqual(centres);
  });
});
