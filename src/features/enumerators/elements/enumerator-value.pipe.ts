import { Pipe, type PipeTransform, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { findOptionLabel } from '@core/records/find-option-label';
import { EnumeratorsApiService } from '../api/enumerators-api.service';
import { isEnumeratorName } from '../enumerator-name';

/** The label of a value, for templates that read it with `async`. They import `EnumeratorsModule` as well. */
@Pipe({ name: 'enumeratorValue$' })
export class EnumeratorValuePipe implements PipeTransform {
  private readonly enumerators = inject(EnumeratorsApiService);

  transform(value: unknown, name: string): Observable<unknown> {
    if (!isEnumeratorName(name)) throw new Error(`Enumerator ${name} not found`);
    return this.enumerators.getSingle(name).pipe(map((options) => findOptionLabel(value, options)));
  }
}
