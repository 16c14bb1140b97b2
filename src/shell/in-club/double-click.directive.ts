import { Directive, output } from '@angular/core';

/** Milliseconds between two taps that belong together. */
export const DOUBLE_CLICK_THRESHOLD = 500;

@Directive({ selector: '[qorDoubleClick]', host: { '(click)': 'handleClick()' } })
export class DoubleClickDirective {
  readonly qorDoubleClick = output();
  private lastClick = 0;

  protected handleClick(): void {
    const now = Date.now();
    const isSecond = now - this.lastClick <= DOUBLE_CLICK_THRESHOLD;
    this.lastClick = isSecond ? 0 : now;
    // Later, so that what a single tap does has begun and can be overruled.
    if (isSecond) setTimeout(() => this.qorDoubleClick.emit());
  }
}
