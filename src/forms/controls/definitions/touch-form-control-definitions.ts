import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { basicControlsDefinitions } from './basic-controls-definitions';
import { choiceControlsDefinitions } from './choice-controls-definitions';
import { dateControlsDefinitions } from './date-controls-definitions';
import { dynamicControlsDefinitions } from './dynamic-controls-definitions';
import { phoneNumberControlsDefinitions } from './phone-number-controls-definitions';
import { replicatedValueControlsDefinitions } from './replicated-value-controls-definitions';
import { textEditorControlsDefinitions } from './text-editor-controls-definitions';

/** All form controls as they look on a phone. The code of a control is loaded with the first one that is shown. */
export const touchFormControlDefinitions: VersatileDefinitions = {
  ...basicControlsDefinitions,
  ...choiceControlsDefinitions,
  ...dateControlsDefinitions,
  ...dynamicControlsDefinitions,
  ...phoneNumberControlsDefinitions,
  ...replicatedValueControlsDefinitions,
  ...textEditorControlsDefinitions,
};
