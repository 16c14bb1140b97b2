import { Pipe, type PipeTransform } from '@angular/core';

/** Whether a value, or a list of values, holds a candidate. */
@Pipe({ name: 'includesValue' })
export class IncludesValuePipe implements PipeTransform {
  transform(current: unknown, candidate: unknown, getIdentifier: (value: unknown) => unknown): boolean {
    const values = current === null || current === undefined ? [] : [current].flat();
    return values.some((value) => getIdentifier(value) === getIdentifier(candidate));
  }
}
