import { addressDynamicControlMapper } from './address-field';
import { booleanDynamicControlMapper } from './boolean-field';
import { dateDynamicControlMapper, dateRangeDynamicControlMapper } from './date-fields';
import { DynamicFormFieldType } from './dynamic-form-field-type';
import type { FieldControlMapper } from './field-control';
import { fileDynamicControlMapper, imageDynamicControlMapper } from './file-fields';
import { decimalDynamicControlMapper, integerDynamicControlMapper } from './number-fields';
import { phoneNumberDynamicControlMapper } from './phone-number-field';
import { selectDynamicControlMapper } from './select-field';
import {
  actionDynamicControlMapper,
  consentDynamicControlMapper,
  iconDynamicControlMapper,
  presetColorDynamicControlMapper,
} from './special-fields';
import {
  emailDynamicControlMapper,
  passwordDynamicControlMapper,
  richTextDynamicControlMapper,
  textDynamicControlMapper,
  textareaDynamicControlMapper,
  urlDynamicControlMapper,
} from './text-fields';

/** The control of every type of field. */
export const fieldTypeMappers: Readonly<Partial<Record<number, FieldControlMapper>>> = {
  [DynamicFormFieldType.text]: textDynamicControlMapper,
  [DynamicFormFieldType.shortText]: textDynamicControlMapper,
  [DynamicFormFieldType.textarea]: textareaDynamicControlMapper,
  [DynamicFormFieldType.richText]: richTextDynamicControlMapper,
  [DynamicFormFieldType.email]: emailDynamicControlMapper,
  [DynamicFormFieldType.url]: urlDynamicControlMapper,
  [DynamicFormFieldType.password]: passwordDynamicControlMapper,
  [DynamicFormFieldType.phoneNumber]: phoneNumberDynamicControlMapper,
  [DynamicFormFieldType.integer]: integerDynamicControlMapper,
  [DynamicFormFieldType.decimal]: decimalDynamicControlMapper,
  [DynamicFormFieldType.boolean]: booleanDynamicControlMapper,
  [DynamicFormFieldType.select]: selectDynamicControlMapper,
  [DynamicFormFieldType.date]: dateDynamicControlMapper,
  [DynamicFormFieldType.dateRange]: dateRangeDynamicControlMapper,
  [DynamicFormFieldType.image]: imageDynamicControlMapper,
  [DynamicFormFieldType.file]: fileDynamicControlMapper,
  [DynamicFormFieldType.address]: addressDynamicControlMapper,
  [DynamicFormFieldType.presetColor]: presetColorDynamicControlMapper,
  [DynamicFormFieldType.icon]: iconDynamicControlMapper,
  [DynamicFormFieldType.consent]: consentDynamicControlMapper,
  [DynamicFormFieldType.action]: actionDynamicControlMapper,
};
