import { Component, input } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { PressableDirective } from '@kit/pressable/pressable.directive';

/** An icon that is a button; the page names it with `aria-label`. */
@Component({
  selector: 'qor-icon-button[qorAtom]',
  imports: [IconComponent],
  template: `<qor-icon [icon]="iconName()" [width]="size()" [height]="size()" />`,
  styles: `
    :host {
      --foreground: var(--atom-color-text);
      --background: var(--atom-color-faint);

      display: inline-grid;
      place-items: center;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      border-radius: var(--qor-radius-m);
      background: var(--background);
      color: var(--foreground);
      cursor: pointer;
      user-select: none;
      transition: background 0.15s;
    }

    :host(:active) {
      --foreground: var(--atom-color-on-fill);
      --background: var(--atom-color-fill);
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }, PressableDirective],
  host: { role: 'button' },
})
export class IconButtonComponent {
  readonly iconName = input<IconName | null>();
  /** A CSS length. */
  readonly size = input<string | null>(null);
}
