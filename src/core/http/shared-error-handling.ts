import { DestroyRef, inject } from '@angular/core';
import { type Observable, defer, finalize } from 'rxjs';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';

/** Milliseconds after the end of a handling in which a further failure still counts as part of the same burst. */
const SHARING_WINDOW = 250;

interface ErrorCache<T> {
  stream$: Observable<T>;
  /** On the clock of `performance`: one that the phone sets back would hold the old outcome for hours. */
  expiresAt: number;
}

/**
 * One handling for failures that come together: whoever joins while it runs, or just after it, gets its outcome. It runs
 * to its end even when all who wait for it have left, for a renewal that is cut off may have used up the refresh token.
 */
export class SharedErrorHandling<T = never> {
  private readonly destroyRef = inject(DestroyRef);
  private errorCache: ErrorCache<T> | null = null;

  handleWithCache(start: () => Observable<T>): Observable<T> {
    return this.getCachedErrorStream() ?? this.storeErrorStream(start);
  }

  private getCachedErrorStream(): Observable<T> | null {
    if (!this.errorCache || this.errorCache.expiresAt < performance.now()) return null;
    this.errorCache.expiresAt = Math.max(this.errorCache.expiresAt, performance.now() + SHARING_WINDOW);
    return this.errorCache.stream$;
  }

  private storeErrorStream(start: () => Observable<T>): Observable<T> {
    const errorCache: ErrorCache<T> = {
      expiresAt: Number.POSITIVE_INFINITY,
      stream$: defer(start).pipe(
        finalize(() => (errorCache.expiresAt = performance.now() + SHARING_WINDOW)),
        shareUntilDestroyed({ destroyRef: this.destroyRef }),
      ),
    };
    this.errorCache = errorCache;
    return errorCache.stream$;
  }
}
