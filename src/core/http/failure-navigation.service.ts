import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { Subject } from 'rxjs';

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

  get currentUrl(): string {
    return this.router.url;
  }

  open(path: string, extras: NavigationExtras = { replaceUrl: true }): void {
    this.router
      .navigate([path], extras)
      .then((hasArrived) => hasArrived && this.arrived$.next())
      .catch((error: unknown) => this.errorHandler.handleError(error));
  }
}
