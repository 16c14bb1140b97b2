import { Pipe, type PipeTransform } from '@angular/core';

/** The texts of a list in one line; whatever else it holds is left out. */
@Pipe({ name: 'join' })
export class JoinPipe implements PipeTransform {
  transform(list: readonly unknown[], separator = ', '): string {
    return list
      .filter((item) => typeof item === 'string')
      .join(separator)
      .trim();
  }
}
