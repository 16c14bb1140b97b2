import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** Controls that show others, or something that isn't edited at all. */
export const dynamicControlsDefinitions: VersatileDefinitions = {};
