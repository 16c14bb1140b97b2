import { inject } from '@angular/core';
import { RedirectCommand, Router } from '@angular/router';
import { PagesRegisterService } from '@core/pages/pages-register.service';

/** Leads to a page in place of the one that a guard refuses. Call it where `inject` works. */
export function pageRedirector(): (pageId: string) => RedirectCommand {
  const router = inject(Router);
  const pages = inject(PagesRegisterService);
  return (pageId) =>
    new RedirectCommand(router.parseUrl(pages.getRawPage(pageId)?.absolutePath ?? '/'), { replaceUrl: true });
}
