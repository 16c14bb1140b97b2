import { Pipe, type PipeTransform } from '@angular/core';

/** Keeps a counter small: 120 becomes "99+". Whatever isn't a number passes unchanged. */
@Pipe({ name: 'maxDigits' })
export class MaxDigitsPipe implements PipeTransform {
  transform<T>(value: T, digits = 2): T | string {
    if (typeof value !== 'number') return value;
    const limit = 10 ** digits - 1;
    return value > limit ? `${limit}+` : String(value);
  }
}
