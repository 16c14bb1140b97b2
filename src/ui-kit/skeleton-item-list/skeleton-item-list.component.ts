import { Component, input } from '@angular/core';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import type { SkeletonVariant } from '@kit/skeleton/versatile-skeleton.component';
import { TimesPipe } from '@kit/times/times.pipe';

/** Cards in the place of a list that is on its way. */
@Component({
  selector: 'qor-skeleton-item-list',
  imports: [SkeletonComponent, TimesPipe],
  template: `
    @if (variant(); as variant) {
      @for (card of skeletonCount() ?? 0 | times; track $index) {
        <qor-skeleton [variant]="variant" />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
    }

    qor-skeleton {
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
      overflow: hidden;
    }
  `,
})
export class SkeletonItemListComponent {
  readonly variant = input<SkeletonVariant | null>();
  readonly skeletonCount = input<number | null>();
}
