import { Pipe, type PipeTransform } from '@angular/core';
import { type Observable, of } from 'rxjs';

/** For inputs that take a stream where a page has only a value. */
@Pipe({ name: 'asAsync$' })
export class AsAsyncPipe implements PipeTransform {
  transform<T>(value: T): Observable<T> {
    return of(value);
  }
}
