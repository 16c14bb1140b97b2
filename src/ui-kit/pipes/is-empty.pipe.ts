import { Pipe, type PipeTransform } from '@angular/core';
import { isDeepBlank } from '@core/lib/is-deep-blank';

/** Whether a value says nothing; a record or list of such values doesn't either. */
@Pipe({ name: 'isEmpty' })
export class IsEmptyPipe implements PipeTransform {
  transform(value: unknown): boolean {
    return isDeepBlank(value);
  }
}
