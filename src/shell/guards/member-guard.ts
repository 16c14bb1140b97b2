import { inject } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  type GuardResult,
  RedirectCommand,
  Router,
  type RouterStateSnapshot,
} from '@angular/router';
import type { Observable } from 'rxjs';
import { MEMBERS_PAGE_IDS } from '@core/pages/members-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import type { SequentialGuard } from '@core/pages/route-guards-runner.service';
import { AuthService } from '@session/auth.service';

/** Looks at the session as it is now, and lets the page through or leads to the one that comes first. */
export abstract class MemberGuard implements SequentialGuard {
  protected readonly auth = inject(AuthService);
  private readonly router = inject(Router);
  private readonly pages = inject(PagesRegisterService);

  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<GuardResult> {
    return this.check(route, state);
  }

  canActivateChild(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<GuardResult> {
    return this.check(route, state);
  }

  protected abstract check(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<GuardResult>;

  protected sendTo(page: keyof typeof MEMBERS_PAGE_IDS): GuardResult {
    return this.sendToPath(this.pages.getRawPage(MEMBERS_PAGE_IDS[page])?.absolutePath ?? '/');
  }

  protected sendHome(): GuardResult {
    return this.sendToPath('/');
  }

  private sendToPath(path: string): GuardResult {
    return new RedirectCommand(this.router.parseUrl(path), { replaceUrl: true });
  }
}
