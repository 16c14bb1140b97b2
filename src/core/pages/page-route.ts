import type { Type } from '@angular/core';
import type { LoadChildren, Route } from '@angular/router';
import { confirmPageLeaveGuard } from './confirm-page-leave.guard';
import { PageAccessibleGuard } from './page-accessible.guard';
import type { PageDescriptor } from './page-descriptor';

/*
 * A route table mounts the routes of a page with `lazyPageRoute` under the page's path. Those routes hold the page's
 * element with `pageRoute` and the empty path (`isLazyLoadedRoot`), so that the guards sit on the innermost route.
 */

/** A page whose element comes along with its route table. */
export function pageRoute(page: PageDescriptor, component: Type<unknown>, isLazyLoadedRoot = false): Route {
  return { ...guardedRoute(page, isLazyLoadedRoot), component };
}

/** A page whose element is loaded when it is first opened. */
export function lazyComponentPageRoute(
  page: PageDescriptor,
  loadComponent: NonNullable<Route['loadComponent']>,
  isLazyLoadedRoot = false,
): Route {
  return { ...guardedRoute(page, isLazyLoadedRoot), loadComponent };
}

/** The place of a page that brings routes of its own. */
export function lazyPageRoute(page: PageDescriptor, loadChildren: LoadChildren, isLazyLoadedRoot = false): Route {
  return { path: pathOf(page, isLazyLoadedRoot), data: { paramValidators: page.paramValidators }, loadChildren };
}

/** Marks what people open first: its code comes before that of other pages. */
export const neededSoon = (route: Route): Route => ({ ...route, data: { ...route.data, isNeededSoon: true } });

export const isNeededSoon = ({ data }: Route): boolean => !!data?.['isNeededSoon'];

function guardedRoute(page: PageDescriptor, isLazyLoadedRoot: boolean): Route {
  return {
    path: pathOf(page, isLazyLoadedRoot),
    canActivate: [PageAccessibleGuard],
    canDeactivate: [confirmPageLeaveGuard],
    data: { basicPageId: page.id, paramValidators: page.paramValidators },
  };
}

const pathOf = ({ relativePath }: PageDescriptor, isLazyLoadedRoot: boolean) => (isLazyLoadedRoot ? '' : relativePath);
