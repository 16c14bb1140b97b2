import { DestroyRef, Directive, ElementRef, afterNextRender, inject } from '@angular/core';

/** In percent. Smaller letters could hardly be read; what is still too long then ends in dots. */
const SMALLEST = 75;

/** Writes a single line smaller where it is too wide for the element around it. Every phone has a font of its own. */
@Directive({
  selector: '[qorFittedText]',
  host: { '[style]': 'style' },
})
export class FittedTextDirective {
  private readonly text = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private size = 100;

  protected readonly style = {
    display: 'inline-block',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    verticalAlign: 'bottom',
    whiteSpace: 'nowrap',
  };

  constructor() {
    // In the next frame: a size that changes while sizes are told is an error in the browser's log.
    const observer = new ResizeObserver(() => requestAnimationFrame(() => this.fitUncut()));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    afterNextRender(() => {
      observer.observe(this.text);
      if (this.text.parentElement) observer.observe(this.text.parentElement);
    });
  }

  /** Cut off, a text doesn't say how long it is. */
  private fitUncut(): void {
    this.text.style.maxWidth = 'none';
    this.fit();
    this.text.style.maxWidth = '100%';
  }

  private fit(): void {
    const place = this.text.parentElement?.clientWidth ?? 0;
    const needed = (this.width / this.size) * 100;
    if (!place || !needed) return;
    this.write(Math.min(100, Math.max(SMALLEST, Math.floor((place / needed) * 100))));
    // Where letters take whole pixels, a little smaller isn't always narrower.
    while (this.width > place && this.size > SMALLEST) this.write(this.size - 1);
  }

  private get width(): number {
    return this.text.getBoundingClientRect().width;
  }

  private write(size: number): void {
    if (size === this.size) return;
    this.size = size;
    this.text.style.fontSize = size === 100 ? '' : `${size}%`;
  }
}
