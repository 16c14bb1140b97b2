/*
 * Maps the type of a text control to the inputmode hint by which phones pick their keyboard.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { TextControlType } from './versatile-text-control.component';

export type InputMode = 'email' | 'numeric' | 'search' | 'tel' | 'text' | 'url';

const INPUT_MODES: Readonly<Partial<Record<TextControlType, InputMode>>> = {
  email: 'email',
  number: 'numeric',
  search: 'search',
  tel: 'tel',
  url: 'url',
};

/** The keyboard for a type of input. */
@Pipe({ name: 'inputmodeByType' })
export class InputmodeByTypePipe implements PipeTransform {
  transform(type: TextControlType): InputMode {
    // Date, password and text aren't in the table, so 'password' gives 'text' just as 'text'
    // itself does.
    return INPUT_MODES[type] ?? 'text';
  }
}
