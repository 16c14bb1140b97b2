import type { ErrorHandler, Type } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { DebugError } from '@core/errors/debug-error';
import type { DynamicFormPart } from './dynamic-form-part.directive';

export interface WantedControl<T extends AbstractControl> {
  part: DynamicFormPart;
  name: number | string;
  controlClass: Type<T>;
  create: () => T;
  errorHandler: ErrorHandler;
}

/** The control that a part already holds under a name, with its values, or a new one. */
export function obtainControl<T extends AbstractControl>(wanted: WantedControl<T>): T {
  const { part, name, controlClass, create, errorHandler } = wanted;
  const known = part.getControl(name);
  if (known instanceof controlClass) return known;
  if (known) {
    const message = `[DynamicForms]: The already registered control is not a ${controlClass.name}. Overriding.`;
    errorHandler.handleError(new DebugError(message, { parent_name: part.name, name }));
  }
  const control = create();
  part.addControl(name, control);
  return control;
}
