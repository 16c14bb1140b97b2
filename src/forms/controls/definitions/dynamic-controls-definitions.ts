import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

/** Controls that show others, or something that isn't edited at all. */
export const dynamicControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.dynamicMultipliedValue]: () =>
    import('@forms/controls/dynamic-multiplied-value/dynamic-multiplied-value-control.component').then((m) => ({
      component: m.DynamicMultipliedValueControlComponent,
    })),
  [FormControlKind.immutableDynamicContentValue]: () =>
    import('@forms/controls/immutable-dynamic-content-value/immutable-dynamic-content-value-control.component').then(
      (m) => ({ component: m.ImmutableDynamicContentValueControlComponent }),
    ),
};
