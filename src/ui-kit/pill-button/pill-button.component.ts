import { Component, input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { PressableDirective } from '@kit/pressable/pressable.directive';

/** A quick action under a post or a row. */
@Component({
  selector: 'qor-pill-button[qorAtom]',
  imports: [IconComponent],
  template: `
    @if (icon()) {
      <qor-icon [icon]="icon()" width="14px" />
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      min-height: var(--qor-touch-target);
      padding: 0 var(--qor-space-3);
      border-radius: var(--qor-radius-m);
      background: var(--atom-color-faint);
      color: var(--atom-color-text);
      font-size: var(--qor-text-m);
      transition: background 0.15s;
    }

    :host(.clickable) {
      cursor: pointer;
    }

    @media (hover: hover) {
      :host(.clickable:hover) {
        background: var(--theme-color-secondary-fill);
        color: var(--theme-color-secondary-on-fill);
      }
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }, PressableDirective],
  host: {
    '[class.clickable]': 'isClickable()',
    '[attr.role]': "isClickable() ? 'button' : null",
    '[attr.tabindex]': 'isClickable() ? 0 : null',
  },
})
export class PillButtonComponent {
  readonly icon = input<IconName | null>();
  readonly isClickable = input(true);
}
