import { Directive, Input, inject } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { isBlank } from '@core/lib/is-blank';

/**
 * A level of the form's tree of controls: the form itself, a sub-form or one of its items. Groups and texts are none.
 * What is shown inside asks the nearest one for its place in the form.
 */
@Directive()
export abstract class DynamicFormPart {
  private readonly parentFormPart = inject(DynamicFormPart, { optional: true, skipSelf: true });

  /** The name of a sub-form, the position of an item, and nothing for the form itself. */
  @Input() name?: number | string;
  @Input() label?: string | null;

  /** Finds controls in the form, names them in requests and in the gateway's errors: "children.0.first_name". */
  get fullPath(): string | undefined {
    return join([this.parentFormPart?.fullPath, this.name], '.');
  }

  getFieldFullPath(fieldName: string): string {
    return join([this.fullPath, fieldName], '.') ?? fieldName;
  }

  /** Equal little forms are told apart by their number: "Children 2". */
  getFullLabel(): string | undefined {
    const number = typeof this.name === 'number' ? this.name + 1 : undefined;
    return join([join([this.parentFormPart?.getFullLabel(), number], ' '), this.label], ' - ');
  }

  readonly createFieldFullLabel = (fieldLabel: string | null | undefined): string | undefined =>
    join([this.getFullLabel(), fieldLabel], ' - ');

  abstract getControl(name: number | string): AbstractControl | undefined;

  /** In the place of the one that is there, if any. */
  abstract addControl(name: number | string, control: AbstractControl): void;
}

function join(parts: readonly (number | string | null | undefined)[], separator: string): string | undefined {
  return parts.filter((part) => !isBlank(part)).join(separator) || undefined;
}
