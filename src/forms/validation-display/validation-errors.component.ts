import { Component, computed, input } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';
import { FormatBasedOnTypePipe } from '@kit/pipes/format-based-on-type.pipe';

interface Message {
  errorKey: string;
  text: string;
  /** Of a value that is a list, whose length isn't one of characters. */
  textOfList?: string;
  /** The part of the error that the text names; the error itself if none is given. */
  valueKey?: 'max' | 'min' | 'requiredLength';
}

/** In the order in which they are shown. */
const MESSAGES: readonly Message[] = [
  { errorKey: ValidatorErrorKey.lowerThan, text: 'shared.forms/validators.labels.value_must_be_lower_than.val' },
  { errorKey: ValidatorErrorKey.greaterThan, text: 'shared.forms/validators.labels.value_must_be_greater_than.val' },
  {
    errorKey: ValidatorErrorKey.max,
    text: 'shared.forms/validators.labels.value_must_be_lower_than_equal.val',
    valueKey: 'max',
  },
  {
    errorKey: ValidatorErrorKey.min,
    text: 'shared.forms/validators.labels.value_must_be_greater_than_equal.val',
    valueKey: 'min',
  },
  { errorKey: ValidatorErrorKey.minDate, text: 'shared.forms/validators.labels.value_must_be_greater_than.val' },
  { errorKey: ValidatorErrorKey.maxDate, text: 'shared.forms/validators.labels.value_must_be_lower_than.val' },
  { errorKey: ValidatorErrorKey.match, text: 'modules.auth/validators.labels.passwords_not_matching.val' },
  {
    errorKey: ValidatorErrorKey.minlength,
    text: 'shared.forms/validators.labels.min_length.val',
    textOfList: 'shared.forms/validators.labels.min_values.val',
    valueKey: 'requiredLength',
  },
  {
    errorKey: ValidatorErrorKey.maxlength,
    text: 'shared.forms/validators.labels.max_length.val',
    textOfList: 'shared.forms/validators.labels.max_values.val',
    valueKey: 'requiredLength',
  },
  { errorKey: ValidatorErrorKey.required, text: 'shared.forms/validators.labels.control_required.val' },
];

/** Says what is wrong with a value, as far as the validators know. */
@Component({
  selector: 'qor-validation-errors',
  imports: [FormatBasedOnTypePipe, TranslocoPipe],
  template: `
    {{ errors()?.[plainErrorKey] }}
    @for (message of messages(); track message.text) {
      {{
        message.text
          | transloco
            : {
                value: message.value | formatBasedOnType: dateValidatorsFormat(),
                minLength: message.value,
                maxLength: message.value,
              }
      }}
    }
  `,
})
export class ValidationErrorsComponent {
  readonly errors = input<ValidationErrors | null>();
  readonly isOfList = input(false);
  readonly dateValidatorsFormat = input<string>(FancyDateFormat.fancyDate);

  protected readonly plainErrorKey = ValidatorErrorKey.plainError;
  protected readonly messages = computed(() => {
    const errors = this.errors() ?? {};
    return MESSAGES.filter(({ errorKey }) => errors[errorKey]).map(({ errorKey, text, textOfList, valueKey }) => ({
      text: (this.isOfList() && textOfList) || text,
      value: (valueKey ? errors[errorKey][valueKey] : errors[errorKey]) as unknown,
    }));
  });
}
