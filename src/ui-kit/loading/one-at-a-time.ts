import { DestroyRef, inject } from '@angular/core';
import { type Observable, defer, finalize, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { LoadingService } from './loading.service';

/**
 * Runs one piece of work at a time, with the page covered, up to its first value. What is asked for in the meantime does
 * nothing. To be called where `inject` works:
 *
 *     private readonly run = oneAtATime();
 *
 *     download = ({ file_id }: AttachedFile) => this.run(() => this.downloads.downloadFile(file_id));
 */
export function oneAtATime(): (work: () => Observable<unknown>) => void {
  const loading = inject(LoadingService);
  const destroyRef = inject(DestroyRef);
  const tellFailure = tellsFailures();
  let isRunning = false;
  return (work) => {
    if (isRunning) return;
    isRunning = true;
    loading
      .withLoading(defer(work).pipe(take(1)))
      .pipe(
        takeUntilDestroyed({ destroyRef }),
        finalize(() => (isRunning = false)),
      )
      .subscribe({ error: tellFailure });
  };
}
