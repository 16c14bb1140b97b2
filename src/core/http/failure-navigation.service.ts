import type { HttpRequest } from '@angular/common/http';
import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { type Observable, Subject, defer, finalize } from 'rxjs';
import { isChange } from './is-change';

/**
 * Leads the user away from a page whose requests fail. Nobody waits for the new page: its guards may send requests that
 * join the very handling that is leading there.
 */
@Injectable({ providedIn: 'root' })
export class FailureNavigationService {
  private readonly router = inject(Router);
  private readonly errorHandler = inject(ErrorHandler);

  /** The other page stands. Nothing that was open over the one before may cover it. */
  readonly arrived$ = new Subject<void>();

  private formsBeingSaved = 0;

  /** A form that is being saved: if the page went with the refusal, so would all that was typed. */
  get isSavingForm(): boolean {
    return this.formsBeingSaved > 0;
  }

  /** What is read behind a form that is being saved says nothing about the form, and takes no page away. */
  isLeftToReader(request: HttpRequest<unknown>): boolean {
    return this.isSavingForm && !isChange(request);
  }

  get currentUrl(): string {
    return this.router.url;
  }

  /** Counts as a form that is being saved while somebody listens. */
  whileSaving<T>(save$: Observable<T>): Observable<T> {
    return defer(() => {
      this.formsBeingSaved++;
      return save$.pipe(finalize(() => this.formsBeingSaved--));
    });
  }

  open(path: string, extras: NavigationExtras = { replaceUrl: true }): void {
    this.router
      .navigate([path], extras)
      .then((hasArrived) => hasArrived && this.arrived$.next())
      .catch((error: unknown) => this.errorHandler.handleError(error));
  }
}
