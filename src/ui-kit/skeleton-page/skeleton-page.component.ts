/*
 * Repeats the row skeleton twenty times and lets the host clip what doesn't fit, so no height is
 * measured. The host takes the space its flex parent leaves, and `min-height: 0` lets it shrink
 * below the height of its rows.
 */
import { Component, input } from '@angular/core';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { TimesPipe } from '@kit/times/times.pipe';

/** Holds the place of a whole page that is still loading. */
@Component({
  selector: 'qor-skeleton-page',
  imports: [SkeletonComponent, TimesPipe],
  template: `
    @for (copy of 20 | times; track $index) {
      <qor-skeleton [variant]="variant() === 'text' ? 'paragraph' : 'avatar'" />
    }
  `,
  styles: `
    /* As high as what the page leaves to it; the rest of the rows is cut. */
    :host {
      display: block;
      flex: 1 1 0;
      height: 100%;
      min-height: 0;
      padding-block: var(--qor-space-1);
      overflow: hidden;
    }

    /* Cards, like the rows that come. */
    qor-skeleton {
      margin-block-end: var(--qor-space-2);
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      overflow: hidden;
    }
  `,
})
export class SkeletonPageComponent {
  /**
   * 'text' becomes the `paragraph` row, 'textWithIcon' the `avatar` row.
   */
  readonly variant = input<'text' | 'textWithIcon'>('text');
}
