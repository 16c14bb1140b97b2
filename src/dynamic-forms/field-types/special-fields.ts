import { SinglePresetColorControlShellComponent } from '@forms/controls/preset-color/single-preset-color-control-shell.component';
import { RemoteIconControlShellComponent } from '@forms/controls/remote-icon/remote-icon-control-shell.component';
import { ConsentControlShellComponent } from '../controls/consent/consent-control-shell.component';
import { RemoveButtonActionControlComponent } from '../controls/remove-button/remove-button-action-control.component';
import { createCommonControlInputs } from './create-common-control-inputs';
import type { FieldControlMapper } from './field-control';
import { createRequiredValidators } from './field-validators';

export const presetColorDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: SinglePresetColorControlShellComponent,
    componentStaticInputs: { ...createCommonControlInputs(field), isRemoveVisible: !field.is_required },
  },
  validators: createRequiredValidators(field),
});

export const iconDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: RemoteIconControlShellComponent,
    componentStaticInputs: { ...createCommonControlInputs(field), iconColor: field.options?.icon_color ?? null },
  },
  validators: createRequiredValidators(field),
});

export const consentDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: ConsentControlShellComponent,
    componentStaticInputs: { ...createCommonControlInputs(field), consentId: field.options?.consent_id ?? undefined },
  },
  validators: createRequiredValidators(field),
});

export const actionDynamicControlMapper: FieldControlMapper = ({ field }) => {
  const action = field.options?.action_type;
  if (action !== 'remove_button') throw new Error(`The field "${field.name}" asks for the unknown action "${action}".`);
  return {
    componentConfiguration: {
      component: RemoveButtonActionControlComponent,
      componentStaticInputs: createCommonControlInputs(field),
    },
  };
};
