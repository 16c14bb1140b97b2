import type { Type } from '@angular/core';

/** An element as it looks on one platform. The module is for services that only this look needs. */
export interface VersatileComponentData<T = unknown> {
  component: Type<T>;
  module?: Type<unknown>;
}

export type VersatileComponentLoader<T = unknown> = () => Promise<VersatileComponentData<T>>;

/** The implementations of a family of elements, by kind. */
export type VersatileDefinitions = Readonly<Record<number, VersatileComponentLoader>>;
