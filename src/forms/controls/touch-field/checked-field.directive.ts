import { Directive, ElementRef, type OnInit, inject, input } from '@angular/core';
import type { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { controlLabelId } from '@forms/validation-display/control-label-id';
import { drawnField } from './drawn-field';

/** Ties a checkbox or switch of the toolkit to its control. */
@Directive({
  selector: 'ion-checkbox[qorCheckedField], ion-toggle[qorCheckedField]',
  host: { '(ionChange)': 'takeState()', '(ionBlur)': 'qorCheckedField().handleBlur()' },
})
export class CheckedFieldDirective implements OnInit {
  private readonly element =
    inject<ElementRef<HTMLIonCheckboxElement | HTMLIonToggleElement>>(ElementRef).nativeElement;

  readonly qorCheckedField = input.required<BaseVersatileFormControl<boolean>>();

  /** Not with a binding: one would miss a state that the form has put back before the next drawing. */
  ngOnInit(): void {
    const control = this.qorCheckedField();
    control.value$.subscribe((value) => (this.element.checked = !!value));
    // By itself the toolkit names a text in the element's shadow, where nobody finds it.
    void drawnField(this.element).then((field) => field.setAttribute('aria-labelledby', controlLabelId(control)));
  }

  protected takeState(): void {
    this.qorCheckedField().handleModelChange(this.element.checked);
  }
}
