import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, map, switchMap, take } from 'rxjs';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import { AuthService } from '@session/auth.service';
import { dialogOpener } from '@kit/dialog/dialog-opener';

@Injectable()
export class RecommendQorDialogService {
  private readonly auth = inject(AuthService);
  private readonly isBrowser = injectIsBrowser();
  private readonly open = dialogOpener();

  readonly isRecommendQorAvailable$: Observable<boolean> = this.auth.currentSession$.pipe(
    map((session) => !!session?.configuration?.show_recommend_qor),
  );

  /** Opens nothing while the programme is off. */
  openRecommendQorDialog(presentingElement?: HTMLElement): Observable<void> {
    return this.isRecommendQorAvailable$.pipe(
      take(1),
      switchMap((isAvailable) => {
        if (!isAvailable) return EMPTY;
        return this.isBrowser ? this.openBrowserDialog() : this.openTouchDialog(presentingElement);
      }),
    );
  }

  openBrowserDialog(): Observable<void> {
    return this.open({
      title: 'modules.recommend_qor/actions.recommend_qor.title',
      load: () => import('./recommend-qor-browser-dialog.component').then((m) => m.RecommendQorBrowserDialogComponent),
    });
  }

  private openTouchDialog(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.recommend_qor/actions.recommend_qor.val',
      load: () => import('./recommend-qor-ion-dialog.component').then((m) => m.RecommendQorIonDialogComponent),
      presentingElement,
    });
  }
}
