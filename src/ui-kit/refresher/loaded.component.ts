import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';
import { SkeletonPageComponent } from '@kit/skeleton-page/skeleton-page.component';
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
  imports: [ButtonComponent, SkeletonPageComponent, TranslocoPipe],
  template: `
    @if (of().value() === undefined) {
      @if (of().isLoading()) {
        <ng-content select="[qorSkeleton]">
          <qor-skeleton-page [variant]="skeleton()" />
        </ng-content>
      } @else if (of().hasFailed()) {
        <div role="alert">
          <span>{{ 'shared/labels.fail.val' | transloco }}</span>
          <qor-button fill="outline" size="small" (click)="of().reload()">{{
            'shared/actions.try_again.val' | transloco
          }}</qor-button>
        </div>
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

    div {
      display: grid;
      justify-items: center;
      gap: var(--qor-space-3);
      margin: var(--qor-space-5) var(--qor-space-4);
      color: var(--theme-color-medium-text);
      text-align: center;
    }
  `,
})
export class LoadedComponent {
  readonly of = input.required<Loaded<unknown>>();
  /** For another place holder than the kit's project an element with `qorSkeleton`. */
  readonly skeleton = input<'text' | 'textWithIcon'>('text');
}
