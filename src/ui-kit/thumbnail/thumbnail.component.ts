/*
 * Acts as the shell of the thumbnail: it takes `size` from the base class, picks the loader for
 * its kind and reserves a square on the host. The square is a minimum width and height, so a
 * larger drawing can still stretch it.
 */
import { Component, inject } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileThumbnailComponent } from './versatile-thumbnail.component';

/**
 * 'custom' leaves the size to a CSS variable of the page and falls back to 36px, the same as
 * 'medium'.
 */
const SIZES = { small: '28px', medium: '36px', large: '56px', custom: 'var(--thumbnail-custom-size, 36px)' };

/** A picture, or an icon or initials in the colour of its `qorAtom`. */
@Component({
  selector: 'qor-thumbnail[qorAtom]',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  styles: `
    :host {
      display: block;
    }
  `,
  host: { '[style.min-width]': 'reservedSize', '[style.min-height]': 'reservedSize' },
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }],
})
export class ThumbnailComponent extends VersatileThumbnailComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.thumbnail];

  /** Texts beside the thumbnail stay in place when its code arrives. */
  protected get reservedSize(): string {
    // Without a size the box is 28px, as for 'small'.
    return SIZES[this.size ?? 'small'];
  }
}
