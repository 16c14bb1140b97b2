import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** Selects, short and long. */
export const choiceControlsDefinitions: VersatileDefinitions = {};
