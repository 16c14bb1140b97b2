import type { HttpRequest } from '@angular/common/http';
import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { type NavigationExtras, Router } from '@angular/router';
import { Subject } from 'rxjs';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { isChange } from './is-change';

/**
 * Leads the user away from a page whose requests fail. Nobody waits for the new page: its guards may send requests that
 * join the very handling that is leading there.
 */
@Injectable({ providedIn: 'root' })
export class FailureNavigationService {
  private readonly router = inject(Router);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);
  private readonly storages = inject(StorageProviderService);

  /** The other page stands. Nothing that was open over the one before may cover it. */
  readonly arrived$ = new Subject<void>();

  /**
   * Something turned out to be gone, or nobody knows which records a change has reached: the pages may show what no longer
   * holds.
   */
  readonly missed$ = new Subject<void>();

  /** Whatever was read before a change that got no answer may no longer hold: people see on the page what has arrived. */
  readAgain(): void {
    this.storages.clearAll();
    this.missed$.next();
  }

  /** Something that the user has opened lies over the page. */
  isPageCovered = false;

  /** A form is open with words that aren't saved yet. */
  wouldLoseWords(): boolean {
    const pageLeave = this.injector.get(PageLeaveService);
    return pageLeave.isSaving || pageLeave.hasUnsavedInput();
  }

  /**
   * Over such a form, over a dialog, and for whoever has gone on from the page that asked, no page opens because something
   * can't be read.
   */
  isLeftToReader(request: HttpRequest<unknown>, askingPage: string): boolean {
    return !isChange(request) && (askingPage !== this.currentPage || this.isPageCovered || this.wouldLoseWords());
  }

  get currentPage(): string {
    return this.currentUrl.split(/[?#]/, 1)[0];
  }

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
