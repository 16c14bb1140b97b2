/*
 * Draws a value as plain text; null and undefined leave it empty.
 */
import { Component, input } from '@angular/core';

@Component({ selector: 'qor-text-value', template: `{{ value() }}` })
export class TextValueComponent {
  readonly value = input<unknown>();
}
