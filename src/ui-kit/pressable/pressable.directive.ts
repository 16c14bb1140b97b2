import { Directive, ElementRef, inject, model } from '@angular/core';

/**
 * Lets an element that is no native button or link be pressed by keyboard, and keeps every press from a disabled one:
 * pages put their handlers on the element itself.
 */
@Directive({
  selector: '[qorPressable]',
  host: {
    tabindex: '0',
    '[attr.aria-disabled]': 'isDisabled() || null',
    '(keydown.enter)': 'press($event)',
    '(keydown.space)': 'press($event)',
  },
})
export class PressableDirective {
  readonly isDisabled = model(false);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    this.host.addEventListener('click', (event) => this.stopWhileDisabled(event), { capture: true });
  }

  /** Keys pressed in a field or link within the element are none of ours. */
  protected press(event: Event): void {
    if (event.target !== this.host) return;
    event.preventDefault();
    this.host.click();
  }

  private stopWhileDisabled(event: Event): void {
    if (!this.isDisabled()) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}
