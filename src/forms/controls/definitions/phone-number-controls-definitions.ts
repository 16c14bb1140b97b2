import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** Phone numbers. */
export const phoneNumberControlsDefinitions: VersatileDefinitions = {};
