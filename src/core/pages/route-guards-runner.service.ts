import { Injectable, Injector, type Type, inject } from '@angular/core';
import {
  type ActivatedRouteSnapshot,
  type CanActivateChildFn,
  type CanActivateFn,
  type GuardResult,
  type MaybeAsync,
  type RouterStateSnapshot,
} from '@angular/router';
import { firstValueFrom, isObservable } from 'rxjs';

/** Guards of a route that answer one after another; see `routeGuards`. */
export interface SequentialGuard {
  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): MaybeAsync<GuardResult>;
  canActivateChild(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): MaybeAsync<GuardResult>;
}

/** The route-data key that lists a route's guards in the order in which they run. */
export const routeGuards = 'routeGuards';

export const runRouteGuards: CanActivateFn = (route, state) =>
  inject(RouteGuardsRunnerService).canActivate(route, state);
export const runChildRouteGuards: CanActivateChildFn = (route, state) =>
  inject(RouteGuardsRunnerService).canActivateChild(route, state);

/** Runs a route's guards in turn and stops at the first that refuses or redirects. Provided by the route that lists them. */
@Injectable()
export class RouteGuardsRunnerService {
  private readonly injector = inject(Injector);

  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Promise<GuardResult> {
    return this.run(route, (guard) => guard.canActivate(route, state));
  }

  canActivateChild(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Promise<GuardResult> {
    return this.run(route, (guard) => guard.canActivateChild(route, state));
  }

  private async run(
    route: ActivatedRouteSnapshot,
    ask: (guard: SequentialGuard) => MaybeAsync<GuardResult>,
  ): Promise<GuardResult> {
    const guards = (route.data[routeGuards] ?? []) as readonly Type<SequentialGuard>[];
    let result: GuardResult = true;
    for (const guard of guards) {
      const answer = ask(this.injector.get(guard));
      // A guard that ends without an answer refuses.
      result = await (isObservable(answer) ? firstValueFrom(answer, { defaultValue: false }) : answer);
      if (result !== true) return result;
    }
    return result;
  }
}
