import { Directive, ElementRef, Injector, afterNextRender, inject, output } from '@angular/core';

/** Lets the toolkit's drag handle also be used with the arrow keys. The page names it, and moves the row. */
@Directive({
  selector: 'ion-reorder[qorReorderKeys]',
  host: {
    role: 'button',
    tabindex: '0',
    'aria-keyshortcuts': 'ArrowUp ArrowDown',
    '(keydown.arrowdown)': 'move($event, 1)',
    '(keydown.arrowup)': 'move($event, -1)',
  },
})
export class ReorderKeysDirective {
  private readonly handle = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  /** By how many rows. */
  readonly qorReorderKeys = output<1 | -1>();

  protected move(event: Event, distance: 1 | -1): void {
    event.preventDefault();
    this.qorReorderKeys.emit(distance);
    // A row that changes its place in the page loses the focus.
    afterNextRender(() => this.handle.focus(), { injector: this.injector });
  }
}
