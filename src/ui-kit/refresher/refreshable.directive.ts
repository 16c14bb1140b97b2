import { Directive, ElementRef, contentChild, inject } from '@angular/core';
import { outputToObservable, toObservable } from '@angular/core/rxjs-interop';
import { EMPTY, type Observable, Subject, map, merge, share, switchMap } from 'rxjs';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whenShown } from '@core/lib/when-shown';
import { NewDayService } from '@core/platform/new-day.service';
import type { RefresherAction } from './refresher-action';
import { RefresherComponent } from './refresher.component';

/** Tells everything within a page that the page has been pulled down, and ends the pull when all have reloaded. */
@Directive({ selector: '[qorRefreshable]' })
export class RefreshableDirective {
  private readonly refresher = contentChild(RefresherComponent, { descendants: true });
  private readonly refreshAction$ = new Subject<RefresherAction>();
  private readonly renewal$ = new Subject<void>();
  private outstanding = 0;
  private served = 0;
  private hasToldFailure = false;

  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Everything within is to load again, without a word. A page beneath others waits until it is seen. */
  readonly renewed$ = this.renewal$.pipe(
    switchMap(() => whenShown(this.page)),
    share(),
  );

  /** One action for each listener. Every listener has to complete its own, also after a failure. */
  readonly refresh$: Observable<RefresherAction> = this.refreshAction$.pipe(
    map((pull) => {
      this.outstanding++;
      this.served++;
      return { complete: () => this.completeOne(pull) };
    }),
  );

  /** For those who only want to know. */
  readonly refreshSilent$: Observable<void> = this.refreshAction$.pipe(map(() => undefined));

  constructor() {
    toObservable(this.refresher)
      .pipe(
        switchMap((refresher) => (refresher ? outputToObservable(refresher.refresh) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((pull) => this.distribute(pull));
    merge(inject(NewDayService).newDay$, inject(FailureNavigationService).missed$)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.renew());
  }

  renew(): void {
    this.renewal$.next();
  }

  /** Whether nobody has told yet that the latest pull brought nothing: one word is enough for all blocks of a page. */
  tellsFailure(): boolean {
    const isFirst = !this.hasToldFailure;
    this.hasToldFailure = true;
    return isFirst;
  }

  /** A listener that is done at once must not end the pull before the others have heard of it. */
  private distribute(pull: RefresherAction): void {
    this.outstanding++;
    this.served = 0;
    this.hasToldFailure = false;
    this.refreshAction$.next(pull);
    if (this.served) this.completeOne(pull);
    else this.outstanding--;
  }

  private completeOne(pull: RefresherAction): void {
    if (!this.outstanding) return;
    this.outstanding--;
    if (!this.outstanding) pull.complete();
  }
}
