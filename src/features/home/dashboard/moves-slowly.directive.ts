import { DestroyRef, Directive, ElementRef, afterNextRender, inject } from '@angular/core';

/** Milliseconds for each pixel: a finger on its way still meets what it aimed at. */
const SLOWNESS = 10;

/**
 * What comes late above this block, or doesn't come, changes its place. The block then moves there slowly, with all that
 * stands below it, and stays where it is while a finger lies on it. Who wants no motion finds it there at once.
 */
@Directive({ selector: '[qorMovesSlowly]' })
export class MovesSlowlyDirective {
  private readonly block = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly slowness = matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : SLOWNESS;
  private moves: readonly Animation[] = [];
  private isHeld = false;
  private place?: number;
  private width?: number;
  private scroller?: HTMLElement;

  constructor() {
    const observer = new ResizeObserver(() => this.look());
    const released = new AbortController();
    const { signal } = released;
    inject(DestroyRef).onDestroy(() => {
      observer.disconnect();
      released.abort();
    });
    afterNextRender(async () => {
      this.block.addEventListener('pointerdown', () => this.hold(), { signal });
      // What lay under the finger may be gone when it rises.
      for (const type of ['pointerup', 'pointercancel'])
        document.addEventListener(type, () => this.letGo(), { signal });
      this.scroller = await this.block.closest('ion-content')?.getScrollElement();
      if (this.block.parentElement && !signal.aborted) observer.observe(this.block.parentElement);
    });
  }

  /** Between layout and drawing. A phone that was turned, and a page that comes back, begin anew. */
  private look(): void {
    const around = this.block.parentElement;
    const width = around?.offsetWidth;
    const place = width ? this.block.offsetTop - around.offsetTop : undefined;
    const by = width === this.width && place !== undefined ? place - (this.place ?? place) : 0;
    this.width = width;
    this.place = place;
    if (by && (this.slowness || this.isHeld) && !this.isKeptByBrowser()) this.moveBy(by);
  }

  /** Many browsers scroll along with what changes above, but not at the very top. */
  private isKeptByBrowser(): boolean {
    return !!this.scroller?.scrollTop && CSS.supports('overflow-anchor', 'auto');
  }

  private moveBy(pixels: number): void {
    const moving: Element[] = [];
    for (let next: Element | null = this.block; next; next = next.nextElementSibling) moving.push(next);
    const duration = Math.abs(pixels) * this.slowness;
    const moves = moving.map((element) =>
      element.animate({ translate: [`0 ${-pixels}px`, '0 0'] }, { duration, fill: 'backwards', composite: 'add' }),
    );
    if (this.isHeld) for (const move of moves) move.pause();
    this.moves = [...this.moves.filter(({ playState }) => playState !== 'finished'), ...moves];
  }

  private hold(): void {
    this.isHeld = true;
    for (const move of this.moves) if (move.playState === 'running') move.pause();
  }

  private letGo(): void {
    this.isHeld = false;
    for (const move of this.moves) if (move.playState === 'paused') move.play();
  }
}
