import { EMPTY, type Observable, Subject, of, throwError } from 'rxjs';
import type { PagedResponse } from '@core/query/paged-response';
import { loadPages } from './load-pages';

const pageOf = (page: number, item: string): PagedResponse<string> => ({
  data: [item],
  meta: { item_count: 3, current_page: page - 1, items_per_page: 1, page_count: 3 },
});

describe('loadPages', () => {
  it('asks for one page after the other, and again for one that was lost', () => {
    const answers: Observable<PagedResponse<string>>[] = [
      of(pageOf(1, 'a')),
      throwError(() => new Error('offline')),
      EMPTY,
      of(pageOf(2, 'b')),
      of(pageOf(3, 'c')),
    ];
    const asked: number[] = [];
    const seen: string[] = [];
    const reportError = vi.fn();
    const more$ = new Subject<void>();
    const request = (page: number) => {
      asked.push(page);
      return answers[asked.length - 1];
    };
    loadPages(request, more$, reportError).subscribe({
      next: ({ items, hasFailed }) => seen.push(items.join('') + (hasFailed ? '!' : '')),
      complete: () => seen.push('end'),
    });
    for (let scroll = 0; scroll < 6; scroll++) more$.next();

    expect(asked).toEqual([1, 2, 2, 2, 3]);
    expect(seen).toEqual(['a', 'a!', 'a!', 'ab', 'abc', 'end']);
    expect(reportError).toHaveBeenCalledTimes(1);
  });

  it('ignores scrolling while a page is on its way', () => {
    const answer$ = new Subject<PagedResponse<string>>();
    const request = vi.fn(() => answer$);
    const more$ = new Subject<void>();
    loadPages(request, more$, vi.fn()).subscribe();
    more$.next();
    more$.next();
    answer$.next(pageOf(1, 'a'));
    expect(request).toHaveBeenCalledTimes(1);
    more$.next();
    expect(request).toHaveBeenCalledTimes(2);
  });
});
