import { Injectable, inject } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, finalize, switchMap, timeout } from 'rxjs';
import { ANSWER_LIMIT } from '@core/http/answer-limit';

/** Covers the whole page while a piece of work runs. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly loadingController = inject(LoadingController);
  private readonly translations = inject(TranslocoService);

  /**
   * The work starts once the page is covered. Its values and its failure pass unchanged; one that is silent fails, since nobody
   * can do anything else meanwhile.
   */
  withLoading<T>(work$: Observable<T>, { isTransparent = true } = {}): Observable<T> {
    return defer(() =>
      this.loadingController.create({
        spinner: 'crescent',
        cssClass: isTransparent ? undefined : 'bg-light',
        showBackdrop: isTransparent,
        htmlAttributes: { 'aria-label': this.translations.translate('shared/labels.loading.val') },
      }),
    ).pipe(
      switchMap((loading) =>
        defer(() => loading.present()).pipe(
          switchMap(() => work$.pipe(timeout({ first: ANSWER_LIMIT }))),
          finalize(() => void loading.dismiss()),
        ),
      ),
    );
  }
}
