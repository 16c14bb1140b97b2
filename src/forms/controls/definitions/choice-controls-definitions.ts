import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

/** Selects, short and long. */
export const choiceControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.select]: () =>
    import('@forms/controls/select/select-control.component').then((m) => ({ component: m.SelectControlComponent })),
  [FormControlKind.fulltextSelect]: () =>
    import('@forms/controls/fulltext-select/fulltext-select-control.component').then((m) => ({
      component: m.FulltextSelectControlComponent,
    })),
};
