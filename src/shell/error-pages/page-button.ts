import { inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { type Observable, map } from 'rxjs';
import type { BasicPage } from '@core/pages/basic-page';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { stepBackByBackButton } from '@kit/overlay/back-button';
import type { ResultPageButton } from '@kit/result-page/result-page-button';

export interface PageButtonOptions {
  /** The page's name when absent. */
  title$?: Observable<string>;
  /** Opens the page in place of the current one when absent. */
  action?: (page: BasicPage) => void;
}

/** A button that leads to a page; none while the member may not open it. Call it where `inject` works. */
export function pageButton(pageId: string, { title$, action }: PageButtonOptions = {}) {
  const router = inject(Router);
  const open = action ?? ((page) => void router.navigateByUrl(page.absolutePath, { replaceUrl: true }));
  const button$: Observable<ResultPageButton | null> = inject(PagesRegisterService)
    .get(pageId)
    .pipe(map((page) => page && { title$: title$ ?? page.name$, action: () => open(page) }));
  return toSignal(button$, { initialValue: null });
}

/**
 * For a page that has taken the place of the one that failed: none lies beneath, so the phone's back button leads on as the
 * page's own does.
 */
export function wayOn(...[pageId, options]: Parameters<typeof pageButton>): ReturnType<typeof pageButton> {
  const button = pageButton(pageId, options);
  stepBackByBackButton(() => button()?.action?.());
  return button;
}
