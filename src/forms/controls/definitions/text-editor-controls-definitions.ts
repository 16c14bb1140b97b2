import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

/** Rich text and long plain text. */
export const textEditorControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.wysiwyg]: () =>
    import('@forms/controls/rich-text/wysiwyg-control.component').then((m) => ({
      component: m.WysiwygControlComponent,
    })),
};
