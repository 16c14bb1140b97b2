import { Directive, ErrorHandler, TemplateRef, ViewContainerRef, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { type Observable, ReplaySubject, catchError, concat, map, of, switchMap, tap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { AuthService } from '@session/auth.service';
import type { ClubContentImage } from '../records/club-content-image';
import type { ClubContentImagePlacement } from './club-content-image-placement';
import { CLUB_CONTENT_IMAGE$ } from './club-content-image.token';
import { ClubContentImagesApiService } from './club-content-images-api.service';

/** Shows its content where the session allows partners' pictures and the gateway has one for the place. */
@Directive({
  selector: '[qorPlacement]',
  providers: [{ provide: CLUB_CONTENT_IMAGE$, useFactory: () => new ReplaySubject<ClubContentImage>(1) }],
})
export class PlacementDirective {
  private readonly auth = inject(AuthService);
  private readonly images = inject(ClubContentImagesApiService);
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
          isEnabled ? placement$.pipe(switchMap((placement) => concat(of(true), this.load(placement)))) : of(false),
        ),
        takeUntilDestroyed(),
      )
      .subscribe({ next: (isShown) => this.show(isShown), complete: () => this.image$.complete() });
  }

  /** Whether there is a picture. */
  private load(placement: ClubContentImagePlacement): Observable<boolean> {
    return this.images.getSingle(placement).pipe(
      catchError((error: unknown) => {
        this.errorHandler.handleError(error);
        return of(null);
      }),
      tap((image) => image && this.image$.next(image)),
      map((image) => !!image),
    );
  }

  private show(isShown: boolean): void {
    if (!isShown) this.container.clear();
    else if (!this.container.length) this.container.createEmbeddedView(this.content);
  }
}
