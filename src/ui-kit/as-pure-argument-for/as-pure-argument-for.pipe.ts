import { Pipe, type PipeTransform } from '@angular/core';

/** Calls a function from a template, again only when the value or the function changes. */
@Pipe({ name: 'asPureArgumentFor' })
export class AsPureArgumentForPipe implements PipeTransform {
  transform<T, R>(value: T, transform: (value: T) => R): R {
    return transform(value);
  }
}
