import { Injectable, inject } from '@angular/core';
import { type ActivatedRouteSnapshot, type GuardResult, type MaybeAsync, Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { defaultIfEmpty, map, take } from 'rxjs';
import { joinPath } from '@core/lib/join-path';
import { ToastService } from '@core/platform/toast.service';
import type { BasicPage } from './basic-page';
import { PagesRegisterService } from './pages-register.service';

/** Lets a page through while the member may open it; else says so and leads to the top of that part of the app. */
@Injectable({ providedIn: 'root' })
export class PageAccessibleGuard {
  private readonly pages = inject(PagesRegisterService);
  private readonly router = inject(Router);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  canActivate(route: ActivatedRouteSnapshot): MaybeAsync<GuardResult> {
    const page = this.pageOf(route);
    if (!page.isAvailable$) return true;
    return page.isAvailable$.pipe(
      take(1),
      defaultIfEmpty(false),
      map((isAvailable) => isAvailable === true || this.refuse(page)),
    );
  }

  private pageOf(route: ActivatedRouteSnapshot): BasicPage {
    const id = route.data['basicPageId'] as string | undefined;
    if (!id) throw new Error(`PageAccessibleGuard: basic page with ID not provided for route ${route}`);
    const page = this.pages.getRawPage(id);
    if (!page) throw new Error(`PageAccessibleGuard: page for basic page with id '${id}' not found`);
    return page;
  }

  private refuse(page: BasicPage): GuardResult {
    this.toasts.error(
      this.translations.translate('shared/labels.fail.val'),
      this.translations.translate('modules.auth/labels.page_not_accessible.val'),
    );
    return this.router.parseUrl(joinPath(page.part));
  }
}
