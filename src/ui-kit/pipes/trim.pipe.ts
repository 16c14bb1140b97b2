import { Pipe, type PipeTransform } from '@angular/core';
import { trimChar } from '@core/lib/trim-char';

/** The character may be written as in a pattern: `'\\+'` is a plus sign. */
@Pipe({ name: 'trim' })
export class TrimPipe implements PipeTransform {
  transform<T>(value: T, character: string): T {
    return trimChar(value, character.replace(/^\\(?=.)/, ''));
  }
}
