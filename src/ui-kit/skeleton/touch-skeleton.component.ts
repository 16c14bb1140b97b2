/*
 * Turns a variant into animated placeholder bars by looking it up in a constant table. The table
 * gives the width of each line, whether an icon stands in front and whether the last line is a
 * field. Without a variant no bar is drawn, but the host still keeps its minimum height.
 */
import { Component } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { type SkeletonVariant, VersatileSkeletonComponent } from './versatile-skeleton.component';

interface SkeletonDrawing {
  hasIcon?: boolean;
  /** In percent of the row, from top to bottom. */
  lines: readonly number[];
  /**
   * Makes the last line as tall as a touch target; the lines above it stay low.
   */
  isField?: boolean;
}

/**
 * Typed by `SkeletonVariant`, so a new variant without a drawing doesn't compile. 'form-item'
 * gives a 30% bar with a full-width one at field height below it.
 */
const DRAWINGS: Readonly<Record<SkeletonVariant, SkeletonDrawing>> = {
  paragraph: { lines: [50, 90] },
  avatar: { hasIcon: true, lines: [70, 70] },
  content: { lines: [80, 56, 56] },
  'form-item': { lines: [30, 100], isField: true },
  'unlabeled-form-item': { lines: [100], isField: true },
};

@Component({
  selector: 'qor-touch-skeleton',
  imports: [IonSkeletonText],
  template: `
    @if (variant && drawings[variant]; as drawing) {
      @if (drawing.hasIcon) {
        <ion-skeleton-text animated class="skeleton-icon" />
      }
      <div [class.field]="drawing.isField">
        @for (width of drawing.lines; track $index) {
          <ion-skeleton-text animated [style.width.%]="width" />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-3);
      min-height: 52px;
      margin-block: var(--qor-space-2);
      padding: var(--qor-space-2) var(--qor-space-4);
    }

    div {
      display: grid;
      flex: 1;
      gap: var(--qor-space-2);
      align-content: center;
    }

    ion-skeleton-text {
      --border-radius: var(--qor-radius-s);

      height: 0.75rem;
      margin: 0;
    }

    .skeleton-icon {
      flex: none;
      align-self: center;
      width: 36px;
      height: 36px;
    }

    .field ion-skeleton-text:last-child {
      height: var(--qor-touch-target);
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class TouchSkeletonComponent extends VersatileSkeletonComponent {
  protected readonly drawings = DRAWINGS;
}
