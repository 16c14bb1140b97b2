import { Component, input } from '@angular/core';
import { SkeletonPageComponent } from '@kit/skeleton-page/skeleton-page.component';
import { FailureComponent } from './failure.component';
import type { Loaded } from './keep-loaded';

/**
 * Holds the place of what is still loading, and offers to try again when nothing has come. What has been loaded stands
 * inside:
 *
 *     <qor-loaded [of]="payment">
 *       @if (payment.value(); as payment) { … }
 *     </qor-loaded>
 */
@Component({
  selector: 'qor-loaded',
  imports: [FailureComponent, SkeletonPageComponent],
  template: `
    @if (of().value() === undefined) {
      @if (of().isLoading()) {
        <ng-content select="[qorSkeleton]">
          <qor-skeleton-page [variant]="skeleton()" />
        </ng-content>
      } @else if (of().hasFailed()) {
        <qor-failure (again)="of().reload()" />
      }
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
    }

    /* What stands beside it gets no gap for nothing. */
    :host(:empty) {
      display: none;
    }

    /* Without the page there is no column with margins. */
    :host-context(ion-content > qor-loaded) :is(qor-failure, qor-skeleton-page) {
      margin: var(--qor-space-4);
    }
  `,
})
export class LoadedComponent {
  readonly of = input.required<Loaded<unknown>>();
  /** For another place holder than the kit's project an element with `qorSkeleton`. */
  readonly skeleton = input<'text' | 'textWithIcon'>('text');
}
