import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

export const enumeratorControlDefinitions: VersatileDefinitions = {
  0: () =>
    import('@features/enumerators/elements/enumerator-control.component').then((m) => ({
      component: m.EnumeratorControlComponent,
    })),
};
