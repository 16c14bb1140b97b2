import { Injectable, inject } from '@angular/core';
import { NavigationCancel, NavigationCancellationCode, Router, RoutesRecognized } from '@angular/router';

/** Knows of each open page to which a link has led from another tab where that was: its arrow leads back there. */
@Injectable({ providedIn: 'root' })
export class WayBackService {
  private readonly router = inject(Router);
  private ways: ReadonlyMap<string, string> = new Map();
  /** Before the latest step, which may be refused. */
  private waysBefore = this.ways;
  private latest = '';

  constructor() {
    this.router.events.subscribe((event) => {
      if (event instanceof RoutesRecognized) this.follow(pathOf(event.urlAfterRedirects));
      if (event instanceof NavigationCancel && event.code === NavigationCancellationCode.GuardRejected)
        this.ways = this.waysBefore;
    });
  }

  get page(): string {
    return pathOf(this.router.url);
  }

  /** From where the shown page was opened. */
  get back(): string | undefined {
    return this.ways.get(this.page);
  }

  /** It can be taken once. */
  take(): string | undefined {
    const { back } = this;
    this.forget(this.page);
    return back;
  }

  /** To be called when the page is left for good, which may happen after it was opened anew. */
  close(page: string): void {
    if (page !== this.page) this.forget(page);
  }

  private follow(page: string): void {
    const { extras, trigger } = this.router.currentNavigation() ?? {};
    const { url } = this.router;
    // Only the tab bar and the arrow itself say how they move.
    const isLink = trigger === 'imperative' && !(extras && 'animated' in extras);
    // A page that gives way to another, be it before it was shown, hands its way over.
    const handedOver = extras?.replaceUrl ? this.ways.get(this.latest) : undefined;
    const back = handedOver ?? (isLink && !extras?.replaceUrl && isOtherTab(url, page) ? url : undefined);
    this.latest = page;
    this.waysBefore = this.ways;
    if (back) this.ways = new Map(this.ways).set(page, back);
  }

  private forget(page: string): void {
    this.ways = new Map([...this.ways].filter(([other]) => other !== page));
  }
}

const pathOf = (url: string): string => url.replace(/[?#].*/, '');

/** The inbox is two: notifications, which may lead to letters, and these. */
const tabOf = (url: string): string | undefined => /^\/in-club\/((?:inbox\/)?[^/?#]+)/.exec(url)?.[1];

const isOtherTab = (from: string, to: string): boolean => !!tabOf(from) && !!tabOf(to) && tabOf(from) !== tabOf(to);
