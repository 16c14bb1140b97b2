import { Directive, ErrorHandler, TemplateRef, ViewContainerRef, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { type Observable, ReplaySubject, catchError, concat, map, of, switchMap, take, tap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthService } from '@session/auth.service';
import { inClubPreferenceKey } from '@session/selection/in-club-preference-key';
import type { ClubContentImage } from '../records/club-content-image';
import type { ClubContentImagePlacement } from './club-content-image-placement';
import { CLUB_CONTENT_IMAGE$ } from './club-content-image.token';
import { ClubContentImagesApiService } from './club-content-images-api.service';

/**
 * Shows its content where the session allows partners' pictures and the gateway has one for the place. Where it had none
 * the last time, nothing is held free meanwhile: the rows below would move under the finger.
 */
@Directive({
  selector: '[qorPlacement]',
  providers: [{ provide: CLUB_CONTENT_IMAGE$, useFactory: () => new ReplaySubject<ClubContentImage>(1) }],
})
export class PlacementDirective {
  private readonly auth = inject(AuthService);
  private readonly images = inject(ClubContentImagesApiService);
  private readonly storage = inject(KeyValueStorageService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly image$ = inject(CLUB_CONTENT_IMAGE$, { self: true });
  private readonly content = inject<TemplateRef<unknown>>(TemplateRef);
  private readonly container = inject(ViewContainerRef);

  readonly qorPlacement = input.required<ClubContentImagePlacement>();

  constructor() {
    const placement$ = toObservable(this.qorPlacement);
    this.auth.readyCurrentSession$
      .pipe(
        map((session) => session?.configuration?.show_ppc === true),
        switchMap((isEnabled) =>
          isEnabled
            ? placement$.pipe(switchMap((placement) => concat(this.isExpected(placement), this.load(placement))))
            : of(false),
        ),
        takeUntilDestroyed(),
      )
      .subscribe({ next: (isShown) => this.show(isShown), complete: () => this.image$.complete() });
  }

  private isExpected(placement: ClubContentImagePlacement): Observable<boolean> {
    return this.storage.get$(this.keyOf(placement)).pipe(
      take(1),
      map((last) => last !== 'none'),
      catchError(() => of(true)),
    );
  }

  /** Whether there is a picture. */
  private load(placement: ClubContentImagePlacement): Observable<boolean> {
    return this.images.getSingle(placement).pipe(
      tap((image) => this.remember(placement, image ? 'picture' : 'none')),
      reportFailure(this.errorHandler, of(null)),
      tap((image) => image && this.image$.next(image)),
      map((image) => !!image),
    );
  }

  private remember(placement: ClubContentImagePlacement, last: 'picture' | 'none'): void {
    this.storage.set$(this.keyOf(placement), last).subscribe({ error: () => undefined });
  }

  private keyOf(placement: ClubContentImagePlacement): string {
    return inClubPreferenceKey('PartnerPictures', this.auth.currentSession$.value?.club?.uuid) + placement;
  }

  private show(isShown: boolean): void {
    if (!isShown) this.container.clear();
    else if (!this.container.length) this.container.createEmbeddedView(this.content);
  }
}
