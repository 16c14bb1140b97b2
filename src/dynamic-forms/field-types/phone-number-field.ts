import { isBlank } from '@core/lib/is-blank';
import { dialCodePrefixPattern } from '@forms/controls/phone/dial-code-prefix-pattern';
import { PhoneNumberControlShellComponent } from '@forms/controls/phone/phone-number-control-shell.component';
import { PhoneNumberValue } from '@forms/controls/phone/phone-number-value';
import { formatDialCode } from '@forms/validation/format-dial-code';
import { createCommonControlInputs } from './create-common-control-inputs';
import type { FieldControlMapper } from './field-control';
import { createRequiredValidators } from './field-validators';

export const phoneNumberDynamicControlMapper: FieldControlMapper = ({ field }) => {
  const { enforced_dial_code, default_dial_code } = field.options ?? {};
  return {
    componentConfiguration: {
      component: PhoneNumberControlShellComponent,
      componentStaticInputs: {
        ...createCommonControlInputs(field),
        dialCodeRestriction: enforced_dial_code ?? null,
        defaultDialCode: default_dial_code ?? null,
      },
    },
    validators: createRequiredValidators(field),
    valueModifiers: {
      beforeWriteValue: (value) => (isBlank(default_dial_code) ? value : withDialCode(value, default_dial_code)),
      beforeFormSubmit: toText,
    },
  };
};

/** Numbers that were stored without a dial code get the usual one of the club. */
function withDialCode(value: unknown, defaultDialCode: number | string): unknown {
  if (value === null || value === undefined) return value;
  if (typeof value !== 'string') {
    const record = new PhoneNumberValue(value);
    return isBlank(record.dial_code) ? new PhoneNumberValue({ ...record, dial_code: defaultDialCode }) : value;
  }
  const [prefix = '', digits] = dialCodePrefixPattern().exec(value) ?? [];
  return new PhoneNumberValue({
    dial_code: digits ? Number(digits) : defaultDialCode,
    phone_number: value.slice(prefix.length),
  });
}

function toText(value: unknown): unknown {
  if (!value || typeof value === 'string') return value;
  const { dial_code, phone_number } = value as PhoneNumberValue;
  if (!phone_number) return null;
  return isBlank(dial_code) ? phone_number : `(${formatDialCode(dial_code)})${phone_number}`;
}
