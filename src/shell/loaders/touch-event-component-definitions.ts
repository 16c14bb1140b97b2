import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How a phone shows single events. */
export const touchEventComponentDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/events/card/touch-base-event.component').then((m) => ({ component: m.TouchBaseEventComponent })),
};
