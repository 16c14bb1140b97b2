import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** One value for each language. */
export const replicatedValueControlsDefinitions: VersatileDefinitions = {};
