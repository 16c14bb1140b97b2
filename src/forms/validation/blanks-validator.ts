import type { Provider } from '@angular/core';
import { NG_VALIDATORS, type ValidatorFn } from '@angular/forms';
import { isControlRequired } from '@core/lib/is-control-required';
import { ValidatorErrorKey } from './validator-error-key';

const refuseBlanks: ValidatorFn = (control) => {
  const isOnlyBlanks = typeof control.value === 'string' && !!control.value && !control.value.trim();
  return isOnlyBlanks && isControlRequired(control) ? { [ValidatorErrorKey.required]: true } : null;
};

/** For elements in which people write: blanks alone don't fill what has to be filled. */
export const BLANKS_VALIDATOR: Provider = { provide: NG_VALIDATORS, useValue: refuseBlanks, multi: true };
