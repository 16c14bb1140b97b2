import { Component, computed, inject, input, output } from '@angular/core';
import type { IconName } from '@core/graphics/icon-name';
import { AtomDirective } from '@kit/atom/atom.directive';
import { BadgeComponent } from '@kit/badge/badge.component';
import { IconComponent } from '@kit/icon/icon.component';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { PressableDirective } from '@kit/pressable/pressable.directive';

/** Switches a part of a form or a tool on and off; the page names it with `aria-label`. */
@Component({
  selector: 'qor-clickable-icon',
  imports: [AtomDirective, BadgeComponent, IconComponent],
  template: `
    <span class="area">
      <qor-icon [icon]="icon()" width="16px" />
      @if (badge(); as badge) {
        <qor-badge qorAtom="secondary">{{ badge }}</qor-badge>
      }
    </span>
  `,
  styles: `
    :host {
      display: inline-grid;
      place-items: center;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      border-radius: 50%;
      color: var(--theme-color-medium-text);
      cursor: pointer;
      user-select: none;
    }

    .area {
      position: relative;
      display: grid;
      place-items: center;
      width: var(--icon-size, 32px);
      height: var(--icon-size, 32px);
      border-radius: 50%;
      background: var(--theme-color-basic);
      transition: background 0.15s;
    }

    qor-badge {
      position: absolute;
      inset: auto auto 65% 60%;
      /* Large type would cover the icons around. */
      --badge-font-size: min(var(--qor-text-xs), 15px);
    }

    :host(.selected) {
      color: var(--theme-color-secondary-on-fill);
    }

    :host(.selected) .area {
      background: var(--theme-color-secondary-fill);
    }

    @media (forced-colors: active) {
      :host(.selected) .area {
        border: 2px solid;
      }
    }

    :host([aria-disabled]) {
      cursor: default;
      opacity: 0.4;
    }

    /* A ring that spreads from the icon once it is let go. */
    .area::after {
      position: absolute;
      inset: 0;
      border-radius: 50%;
      box-shadow: 0 0 10px 5px var(--theme-color-secondary-tint);
      opacity: 0;
      transition: all 0.5s ease-out;
      content: '';
    }

    :host(:active:not([aria-disabled])) .area::after {
      box-shadow: 0 0 0 0 var(--theme-color-secondary-tint);
      opacity: 1;
      transition: none;
    }
  `,
  hostDirectives: [{ directive: PressableDirective, inputs: ['isDisabled'] }],
  host: {
    role: 'button',
    '[attr.aria-label]': 'fullLabel()',
    '[attr.aria-pressed]': 'namesAction() ? null : isSelected()',
    '[class.selected]': 'isSelected()',
    '(click)': 'clickableIconClick.emit()',
  },
})
export class ClickableIconComponent {
  readonly icon = input<IconName | null>();
  /** Without it the icon is a plain button. */
  readonly isSelected = input<boolean | null>(null);
  /** Its name says what a press does next: "pressed" would claim the opposite. */
  readonly namesAction = input(false);
  readonly isDisabled = inject(PressableDirective).isDisabled;
  /** None and 0 show no badge. */
  readonly badgeCount = input<number | null>();
  readonly ariaLabel = input<string | null>(null, { alias: 'aria-label' });

  readonly clickableIconClick = output();

  protected readonly badge = computed(() => {
    const count = this.badgeCount();
    return count ? new MaxDigitsPipe().transform(count) : null;
  });

  /** What can be seen belongs to the name. */
  protected readonly fullLabel = computed(() => [this.ariaLabel(), this.badge()].filter(Boolean).join(', ') || null);
}
