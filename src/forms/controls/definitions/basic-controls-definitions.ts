import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';
import { FormControlKind } from './form-control-kind';

export const basicControlsDefinitions: VersatileDefinitions = {
  [FormControlKind.text]: () =>
    import('@forms/controls/text/text-control.component').then((m) => ({ component: m.TextControlComponent })),
  [FormControlKind.password]: () =>
    import('@forms/controls/password/password-control.component').then((m) => ({
      component: m.PasswordControlComponent,
    })),
  [FormControlKind.checkbox]: () =>
    import('@forms/controls/checkbox/checkbox-control.component').then((m) => ({
      component: m.CheckboxControlComponent,
    })),
  [FormControlKind.number]: () =>
    import('@forms/controls/number/number-control.component').then((m) => ({ component: m.NumberControlComponent })),
  [FormControlKind.toggleSwitch]: () =>
    import('@forms/controls/toggle-switch/toggle-switch-control.component').then((m) => ({
      component: m.ToggleSwitchControlComponent,
    })),
  [FormControlKind.readonly]: () =>
    import('@forms/controls/readonly/readonly-control.component').then((m) => ({
      component: m.ReadonlyControlComponent,
    })),
};
