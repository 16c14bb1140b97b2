import { ChangeDetectorRef, Component, type OnDestroy, ViewEncapsulation, inject } from '@angular/core';
import { type Observable, Subject, defer, finalize, take, takeUntil } from 'rxjs';

/** Base of elements that load data. */
@Component({ selector: 'qor-base-data', template: '', encapsulation: ViewEncapsulation.None })
export class BaseDataComponent implements OnDestroy {
  dataLoading = false;

  protected readonly destroy$ = new Subject<void>();
  protected readonly changeDetector = inject(ChangeDetectorRef);

  protected loadingStartedCallback = (): void => this.changeDetector.detectChanges();
  protected dataLoadedCallback = (): void => this.changeDetector.detectChanges();

  ngOnDestroy(): void {
    this.destroy$.next();
    this.destroy$.complete();
  }

  /** The first value of a stream, with `dataLoading` set while it is awaited. */
  protected load<T>(stream$: Observable<T>, resetLoadingOnEnd = true, setLoadingOnStart = true): Observable<T> {
    return defer(() => {
      if (setLoadingOnStart) {
        this.dataLoading = true;
        this.loadingStartedCallback();
      }
      return stream$.pipe(
        take(1),
        takeUntil(this.destroy$),
        finalize(() => {
          if (resetLoadingOnEnd) this.dataLoading = false;
          this.dataLoadedCallback();
        }),
      );
    });
  }
}
