/*
 * Shows a value in a rounded label, with an icon before it when `iconName` is set. The host
 * directive receives `qorAtom`, which the selector requires. `iconSize` passes through
 * `formattedIconSize` on its way to the icon, and long text ends in an ellipsis unless the page
 * changes the wrapping.
 */
import { Component, computed, input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';

/** A small label in the colour of its atom. Pages may set `--tag-background`, `--tag-font-size` and `--tag-white-space`. */
@Component({
  selector: 'qor-tag[qorAtom]',
  imports: [IconComponent],
  template: `
    @if (iconName()) {
      <qor-icon [icon]="iconName()" [width]="formattedIconSize() ?? '10px'" />
    }
    <span>{{ value() }}</span>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      max-width: 100%;
      margin-block: 2px;
      padding: 2px var(--qor-space-2);
      border-radius: var(--qor-radius-full);
      background: var(--tag-background, var(--atom-color-fill));
      color: var(--atom-color-on-fill);
      font-size: var(--tag-font-size, var(--qor-text-xs));
      font-variant-numeric: tabular-nums;
      font-weight: 600;
      line-height: 1.4;
      vertical-align: middle;
    }

    /* A quiet fact. */
    :host(.atom-color-light) {
      background: var(--tag-background, var(--theme-color-medium-faint));
    }

    :host(:not(:last-child)) {
      margin-inline-end: var(--qor-space-1);
    }

    qor-icon {
      flex: none;
      margin: 0;
    }

    span {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: var(--tag-white-space, nowrap);
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }],
})
export class TagComponent {
  readonly iconName = input<IconName | null>();
  /** Pixels; a unit after the number is ignored. */
  readonly iconSize = input<number | string | null>();
  readonly value = input<string | number | null>();

  /**
   * Gives a CSS width, or undefined, for which the template puts '10px'. Both 14 and '14px' give
   * '14px'; '1.5rem' gives '1px', since `parseInt` stops at the point.
   */
  readonly formattedIconSize = computed(() => {
    const size = this.iconSize();
    const pixels = typeof size === 'string' ? parseInt(size, 10) : size;
    // Zero, null and the NaN of a text without a leading number are all falsy and take the
    // fallback.
    return pixels ? `${pixels}px` : undefined;
  });
}
