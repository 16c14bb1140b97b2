import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

/** Phone numbers. */
export const phoneNumberControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.phoneNumber]: () =>
    import('@forms/controls/phone/phone-number-control.component').then((m) => ({
      component: m.PhoneNumberControlComponent,
    })),
};
