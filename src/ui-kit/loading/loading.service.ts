import { Injectable, inject } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';
import { type Observable, defer, finalize, switchMap } from 'rxjs';

/** Covers the whole page while a piece of work runs. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly loadingController = inject(LoadingController);

  /** The work starts once the page is covered. Its values and its failure pass unchanged. */
  withLoading<T>(work$: Observable<T>, { isTransparent = true } = {}): Observable<T> {
    return defer(() =>
      this.loadingController.create({
        spinner: 'crescent',
        cssClass: isTransparent ? undefined : 'bg-light',
        showBackdrop: isTransparent,
      }),
    ).pipe(
      switchMap((loading) =>
        defer(() => loading.present()).pipe(
          switchMap(() => work$),
          finalize(() => void loading.dismiss()),
        ),
      ),
    );
  }
}
