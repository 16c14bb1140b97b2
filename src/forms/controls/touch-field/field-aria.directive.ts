import { Directive, ElementRef, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { type Observable, combineLatest, defer, map, startWith, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { CONTROL_GROUP } from '@forms/controls/base/control-group.token';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';
import { controlTextsId } from '@forms/validation-display/control-texts-id';
import { watchIsControlRequired } from '@forms/validation-display/watch-is-control-required';
import { drawnField } from './drawn-field';

/**
 * Tells assistive technology what stands around a field of the toolkit: the texts under it, whether its value is wrong
 * and whether one is needed. The toolkit takes such attributes over only once, when it draws the field.
 */
@Directive({ selector: '[qorFieldAria]' })
export class FieldAriaDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly group = inject(CONTROL_GROUP, { optional: true });

  readonly qorFieldAria = input.required<DescribedFormControl>();

  constructor() {
    toObservable(this.qorFieldAria)
      .pipe(
        switchMap((control) => combineLatest([defer(() => drawnField(this.element)), this.watchAttributes(control)])),
        takeUntilDestroyed(),
      )
      .subscribe(([field, attributes]) => {
        for (const [name, value] of Object.entries(attributes)) {
          if (value && !(name === 'aria-required' && isPlainButton(field))) field.setAttribute(name, value);
          else field.removeAttribute(name);
        }
      });
  }

  private watchAttributes(control: DescribedFormControl): Observable<Record<string, string | null | undefined>> {
    const isRequired$ = control.validationControl$.pipe(switchMap(watchIsControlRequired));
    return combineLatest([control.isControlInvalid$, isRequired$, control.changes$.pipe(startWith(null))]).pipe(
      map(([isInvalid, isRequired]) => ({
        'aria-describedby': controlTextsId(control),
        'aria-invalid': isInvalid ? 'true' : null,
        'aria-label': control.label ? null : control.placeholder || this.group?.label,
        'aria-required': isRequired ? 'true' : null,
      })),
    );
  }
}

/** One that opens something else, and holds no value of its own. */
function isPlainButton(field: Element): boolean {
  return field.localName === 'button' && !field.hasAttribute('role');
}
