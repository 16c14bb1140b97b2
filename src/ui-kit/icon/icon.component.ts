import { Component, computed, inject, input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { AtomDirective } from '@kit/atom/atom.directive';
import { drawingBox, drawingOf } from '@kit/graphics/drawing';

/** An icon of the app, in the colour of the text around it. */
@Component({
  selector: 'qor-icon',
  host: { '[class.inline]': 'forceInline()', '[class.atomic-icon]': 'isUsingAtom' },
  template: `
    @if (drawing(); as drawing) {
      <div class="icon" aria-hidden="true" [style]="box()" [innerHTML]="drawing"></div>
    }
  `,
  styles: `
    :host {
      display: block;
      margin-inline: auto;
      max-height: 100%;
    }

    :host(.inline) {
      display: inline-block;
      vertical-align: -0.125em;
    }

    :host(.atomic-icon) {
      color: var(--atom-color-text);
    }

    .icon {
      margin-inline: auto;
      fill: currentColor;
      pointer-events: none;
    }

    .icon ::ng-deep svg {
      display: block;
      width: 100%;
      height: 100%;
    }
  `,
})
export class IconComponent {
  readonly icon = input<IconName | null>();
  readonly width = input<string | null>('100%');
  /** Follows the width when unset. */
  readonly height = input<string | null>();
  /** Shows the icon within a line of text. */
  readonly forceInline = input(false);

  readonly isUsingAtom = !!inject(AtomDirective, { self: true, optional: true });

  protected readonly drawing = drawingOf('icons', this.icon);
  protected readonly box = computed(() => drawingBox(this.width(), this.height()));
}
