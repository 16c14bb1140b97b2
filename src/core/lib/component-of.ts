import type { Type } from '@angular/core';

/** The element that such data is about, whichever way it is given. */
export function componentOf(
  data: { component: Type<unknown> } | { standaloneComponent: Type<unknown> },
): Type<unknown> {
  return 'standaloneComponent' in data ? data.standaloneComponent : data.component;
}
