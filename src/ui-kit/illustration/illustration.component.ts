import { Component, computed, input } from '@angular/core';
import type { IllustrationName } from '@core/graphics/illustration-name';
import { whenIdle$ } from '@core/lib/when-idle';
import { drawingBox, drawingOf } from '@kit/graphics/drawing';

/** A picture in two tones: the fill and the text colour that the element around it sets. */
@Component({
  selector: 'qor-illustration',
  host: { illustration: '', '[class.illustration-disabled]': 'isDisabled()' },
  template: `
    @if (illustration() && drawing() !== null) {
      @if (drawing(); as drawing) {
        <div class="illustration" aria-hidden="true" [style]="box()" [innerHTML]="drawing"></div>
      } @else {
        <div class="illustration" [style]="box()"></div>
      }
    }
  `,
  styles: `
    :host {
      display: inline-block;
      margin-inline: auto;
    }

    .illustration {
      margin-inline: auto;
    }

    .illustration ::ng-deep svg {
      display: block;
      width: 100%;
      height: 100%;
    }

    :host(.illustration-disabled) .illustration {
      color: #333;
      fill: #ccc !important;
    }
  `,
})
export class IllustrationComponent {
  readonly illustration = input<IllustrationName | null>();
  readonly width = input<string | null>('100%');
  /** Follows the width when unset. */
  readonly height = input<string | null>();
  readonly isDisabled = input(false);

  /** A page can be used before its picture is there. */
  protected readonly drawing = drawingOf('illustrations', this.illustration, whenIdle$);
  protected readonly box = computed(() => drawingBox(this.width(), this.height()));
}
