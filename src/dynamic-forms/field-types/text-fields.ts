import { Validators } from '@angular/forms';
import { PasswordControlShellComponent } from '@forms/controls/password/password-control-shell.component';
import { DEFAULT_CONTROL_AUTO_SIZE, type ControlAutoSize } from '@forms/controls/rich-text/control-auto-size';
import { DEFAULT_WYSIWYG_EXTENSIONS } from '@forms/controls/rich-text/wysiwyg-extension';
import { WysiwygControlShellComponent } from '@forms/controls/rich-text/wysiwyg-control-shell.component';
import { TextControlShellComponent } from '@forms/controls/text/text-control-shell.component';
import { TextareaControlComponent } from '@forms/controls/textarea/textarea-control.component';
import { FormValidators } from '@forms/validation/form-validators';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';
import { createCommonControlInputs } from './create-common-control-inputs';
import type { FieldControlMapper } from './field-control';
import { createRequiredValidators, limitedBy, matching } from './field-validators';

export const textDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: TextControlShellComponent,
    componentStaticInputs: createCommonControlInputs(field),
  },
  validators: createTextValidators(field),
});

export const textareaDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: TextareaControlComponent,
    componentStaticInputs: {
      ...createCommonControlInputs(field),
      characterCountVisibility: field.options?.show_length_counter,
      allowEmoticons: !!field.options?.auto_replace_emoticons,
      autoSize: autoSizeOf(field),
    },
  },
  validators: createTextValidators(field),
});

export const richTextDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: WysiwygControlShellComponent,
    componentStaticInputs: {
      ...createCommonControlInputs(field),
      extensions: [...DEFAULT_WYSIWYG_EXTENSIONS],
      autoSize: autoSizeOf(field),
    },
  },
  validators: createRequiredValidators(field),
});

export const emailDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: TextControlShellComponent,
    componentStaticInputs: { ...createCommonControlInputs(field), controlType: 'email', autoCapitalize: 'off' },
  },
  validators: [...createRequiredValidators(field), FormValidators.email],
});

export const urlDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: TextControlShellComponent,
    componentStaticInputs: { ...createCommonControlInputs(field), controlType: 'url', autoCapitalize: 'off' },
  },
  validators: createRequiredValidators(field),
});

export const passwordDynamicControlMapper: FieldControlMapper = ({ field }) => ({
  componentConfiguration: {
    component: PasswordControlShellComponent,
    componentStaticInputs: createCommonControlInputs(field),
  },
  validators: createRequiredValidators(field),
});

const createTextValidators = (field: DynamicFormFieldItem) => [
  ...createRequiredValidators(field),
  ...limitedBy(field.options?.min_length, Validators.minLength),
  ...limitedBy(field.options?.max_length, Validators.maxLength),
  ...matching(field.options?.regex),
];

const autoSizeOf = ({ options }: DynamicFormFieldItem): ControlAutoSize => ({
  minRows: options?.min_rows_count ?? DEFAULT_CONTROL_AUTO_SIZE.minRows,
  maxRows: options?.max_rows_count ?? DEFAULT_CONTROL_AUTO_SIZE.maxRows,
});
