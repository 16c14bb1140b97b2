import type { EnvironmentProviders, Provider, Type } from '@angular/core';
import type { Routes } from '@angular/router';

export interface LayoutRoutesOptions {
  layoutComponent?: Type<unknown>;
  providers?: (Provider | EnvironmentProviders)[];
}

/** Puts routes into a common frame, with the services that live as long as it does. */
export function layoutRoutes(children: Routes, { layoutComponent, providers }: LayoutRoutesOptions = {}): Routes {
  return [{ path: '', component: layoutComponent, children, providers }];
}
