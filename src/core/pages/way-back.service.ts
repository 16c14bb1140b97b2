import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router, type UrlTree } from '@angular/router';
import { filter } from 'rxjs';

/** Knows from where the shown page was opened, when that is another part of the app to which its arrow leads back. */
@Injectable({ providedIn: 'root' })
export class WayBackService {
  private readonly router = inject(Router);
  private way?: { page: string; back: string };

  constructor() {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationStart))
      .subscribe(({ url }) => this.follow(url.replace(/[?#].*/, '')));
  }

  /** Opens a page whose arrow leads back to the present one. */
  open(address: UrlTree): Promise<boolean> {
    return this.router.navigateByUrl(address, { info: { wayBack: this.router.url } });
  }

  /** It can be taken once. */
  take(): string | undefined {
    const { way } = this;
    this.way = undefined;
    return way?.back;
  }

  /** Lasts while the page is shown, and goes over to a page for which it gives way, be it before it was shown. */
  private follow(page: string): void {
    const { info, replaceUrl } = this.router.currentNavigation()?.extras ?? {};
    const { wayBack } = (info ?? {}) as { wayBack?: string };
    const staysOpen = replaceUrl || page === this.way?.page;
    const back = wayBack ?? (staysOpen ? this.way?.back : undefined);
    this.way = back ? { page, back } : undefined;
  }
}
