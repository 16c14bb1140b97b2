import { Pipe, type PipeTransform } from '@angular/core';

/** A list of so many empty entries, to repeat a template. */
@Pipe({ name: 'times' })
export class TimesPipe implements PipeTransform {
  transform(count: number): undefined[] {
    return Array.from({ length: count });
  }
}
