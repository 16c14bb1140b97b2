import { DestroyRef, Directive, ElementRef, afterNextRender, computed, inject, input } from '@angular/core';
import { type HeldPlace, HeldPlacesService } from './held-places.service';

/**
 * Keeps the room that a block took the last time until it has come again: what stands below doesn't move under a finger.
 */
@Directive({
  selector: '[qorHeldPlace]',
  host: { '[class.held]': '!!height()', '[style.min-height.px]': 'height()' },
})
export class HeldPlaceDirective {
  private readonly places = inject(HeldPlacesService);
  private readonly block = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly qorHeldPlace = input.required<HeldPlace>();
  /** Whether the block still has to come. */
  readonly isAwaited = input.required<boolean>();

  protected readonly height = computed(() =>
    this.isAwaited() ? this.places.heights()[this.qorHeldPlace()] || null : null,
  );

  constructor() {
    const observer = new ResizeObserver(() => requestAnimationFrame(() => this.measure()));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    afterNextRender(() => observer.observe(this.block));
  }

  /** Beneath another page nothing has a height. */
  private measure(): void {
    const isSeen = !!this.block.parentElement?.offsetHeight;
    if (isSeen && !this.isAwaited()) this.places.keep(this.qorHeldPlace(), this.block.offsetHeight);
  }
}
