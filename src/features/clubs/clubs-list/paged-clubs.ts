import { type Signal, signal } from '@angular/core';
import { type Observable, catchError, map, of, tap } from 'rxjs';
import type { PagedResponse } from '@core/query/paged-response';
import type { Club } from '@core/records/club';

/** The clubs of one search, page by page. */
export class PagedClubs {
  private readonly loaded = signal<readonly Club[] | null>(null);
  private readonly failed = signal(false);
  private page = 0;
  private pageCount = 1;

  /** Null until the first page is there. */
  readonly clubs: Signal<readonly Club[] | null> = this.loaded.asReadonly();
  readonly hasFailed = this.failed.asReadonly();

  constructor(private readonly loadPage: (page: number) => Observable<PagedResponse<Club>>) {}

  get hasMore(): boolean {
    return this.page < this.pageCount;
  }

  /** Speaks once, whatever comes of it; a lost page can be asked for again. */
  loadNext(): Observable<void> {
    this.failed.set(false);
    return this.loadPage(this.page + 1).pipe(
      tap(({ data, meta }) => {
        const known = this.loaded() ?? [];
        const ids = new Set(known.map(({ id }) => id));
        this.loaded.set([...known, ...data.filter(({ id }) => !ids.has(id))]);
        this.page++;
        this.pageCount = meta.page_count;
      }),
      map(() => undefined),
      catchError(() => of(this.failed.set(true))),
    );
  }
}
