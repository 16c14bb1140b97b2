import { castToDate } from '@core/lib/cast-to-date';
import { formatWireDate, formatWireDateTime } from '@core/lib/format-wire-date';
import { isValidDate } from '@core/lib/is-valid-date';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { DateRangeControlComponent } from '@forms/controls/date-range/date-range-control.component';
import { DateTimeControlShellComponent } from '@forms/controls/date-time/date-time-control-shell.component';
import { createCommonControlInputs } from './create-common-control-inputs';
import { dateLimitsOf } from './date-limits';
import type { FieldControlMapper } from './field-control';
import { createRequiredValidators } from './field-validators';

export const dateDynamicControlMapper: FieldControlMapper = ({ field }) => {
  const hasTime = field.options?.has_time === true;
  const { disabledDate, validators } = dateLimitsOf(field.options ?? {});
  return {
    componentConfiguration: {
      component: hasTime ? DateTimeControlShellComponent : DateControlShellComponent,
      componentStaticInputs: { ...createCommonControlInputs(field), disabledDate },
    },
    validators: [...createRequiredValidators(field), ...validators],
    valueModifiers: {
      beforeWriteValue: toDate,
      beforeFormSubmit: (value) => (isValidDate(value) ? (hasTime ? formatWireDateTime : formatWireDate)(value) : null),
    },
  };
};

export const dateRangeDynamicControlMapper: FieldControlMapper = ({ field }) => {
  const hasTime = field.options?.has_time === true;
  const rangeClass = hasTime ? NullableDateTimeRange : NullableDateRange;
  const { disabledDate, validators } = dateLimitsOf(field.options ?? {});
  return {
    componentConfiguration: {
      component: DateRangeControlComponent,
      componentStaticInputs: {
        ...createCommonControlInputs(field),
        disabledDate,
        hasTime,
        rangeType: field.options?.type,
      },
    },
    validators: [...createRequiredValidators(field), ...validators],
    valueModifiers: {
      beforeWriteValue: (value) => (value ? new rangeClass(value) : null),
      beforeFormSubmit: (value) => new rangeClass(value ?? {}).inCreateFormat,
    },
  };
};

/** What can't be read counts as no date: the control shows nothing in its place. */
function toDate(value: unknown): Date | null {
  const date = castToDate(value);
  return isValidDate(date) ? date : null;
}
