import { Directive, output } from '@angular/core';

/** Milliseconds between the beginnings of two taps that belong together. */
export const DOUBLE_CLICK_THRESHOLD = 500;

@Directive({ selector: '[qorDoubleClick]', host: { '(pointerdown)': 'handleTap()' } })
export class DoubleClickDirective {
  readonly qorDoubleClick = output();
  private lastTap = 0;

  protected handleTap(): void {
    const now = Date.now();
    const isSecond = now - this.lastTap <= DOUBLE_CLICK_THRESHOLD;
    this.lastTap = isSecond ? 0 : now;
    if (isSecond) this.qorDoubleClick.emit();
  }
}
