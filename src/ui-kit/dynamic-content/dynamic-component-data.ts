import type { Injector, Type } from '@angular/core';

/** A component that is created by description. */
export interface DynamicComponentData {
  component: Type<unknown>;
  /** Provides the services that the component needs, where nothing above it does. */
  module?: Type<unknown>;
  parentInjector?: Injector;
}

/** Given directly, or loaded the first time that it is shown. */
export type DynamicComponentSource = DynamicComponentData | (() => Promise<DynamicComponentData>);

/** The inputs of a component by name. */
export type ComponentParams = Readonly<Record<string, unknown>>;
