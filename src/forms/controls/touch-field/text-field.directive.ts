import { Directive, ElementRef, type OnInit, inject, input } from '@angular/core';
import type { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';

/**
 * Ties a toolkit input to its control. The field itself is asked for its text, again when it is left: a password
 * manager may fill it in without the events of typing, and a keyboard commits its last word with the loss of focus.
 * Whoever fills in several fields at once never leaves the others, and only tells of the change.
 */
@Directive({
  selector: 'ion-input[qorTextField]',
  host: { '(input)': 'takeText()', '(change)': 'leave()', '(ionBlur)': 'leave()' },
})
export class TextFieldDirective<T> implements OnInit {
  private readonly element = inject<ElementRef<HTMLIonInputElement>>(ElementRef).nativeElement;

  readonly qorTextField = input.required<BaseVersatileFormControl<T>>();
  /** What a text means, for controls whose value is none. */
  readonly qorTextFieldParse = input((text: string): T | null => text as T);
  readonly qorTextFieldWrite = input((value: T | null | undefined): string => String(value ?? ''));

  /** Not with a binding: one would miss a value that the form has put back before the next drawing. */
  ngOnInit(): void {
    this.qorTextField().value$.subscribe((value) => {
      // The same value may be written in several ways, such as 1.5 and 1.50: the user's stays.
      if (!Object.is(this.parse(this.text), this.orEmpty(value))) this.element.value = this.qorTextFieldWrite()(value);
    });
  }

  focus(): void {
    void this.getNativeInputElement().then((field) => field.focus());
  }

  blur(): void {
    void this.getNativeInputElement().then((field) => field.blur());
  }

  getNativeInputElement(): Promise<HTMLInputElement> {
    return this.element.getInputElement();
  }

  protected takeText(): void {
    const control = this.qorTextField();
    const value = this.parse(this.text);
    if (!Object.is(value, this.orEmpty(control.value$.value))) control.handleModelChange(value);
  }

  protected leave(): void {
    this.takeText();
    this.qorTextField().handleBlur();
  }

  private get text(): string {
    return this.element.querySelector('input')?.value ?? String(this.element.value ?? '');
  }

  private parse(text: string): T | null {
    return this.qorTextFieldParse()(text);
  }

  private orEmpty(value: T | null | undefined): T | null {
    return value ?? this.parse('');
  }
}
