import type { Provider, Type } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { FULLTEXT_SELECT } from './fulltext-select.token';

/** Makes a full-text select the value of its form control and the source of its own options. */
export function provideFulltextSelect(control: Type<unknown>): Provider[] {
  return [
    { provide: NG_VALUE_ACCESSOR, useExisting: control, multi: true },
    { provide: FULLTEXT_SELECT, useExisting: control },
  ];
}
