import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

/** One value for each language. */
export const replicatedValueControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.dynamicReplicatedValue]: () =>
    import('@forms/controls/replicated-value/dynamic-replicated-value-control.component').then((m) => ({
      component: m.DynamicReplicatedValueControlComponent,
    })),
  [FormControlKind.replicatedValue]: () =>
    import('@forms/controls/replicated-value/replicated-value-control.component').then((m) => ({
      component: m.ReplicatedValueControlComponent,
    })),
};
