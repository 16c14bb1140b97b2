import { Component, Input } from '@angular/core';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';

export type ButtonFill = 'color' | 'link' | 'outline' | 'transparent';
export type ButtonColor = 'club' | 'systemContrast' | 'clubContrast' | 'danger' | 'success';
export type ButtonSize = 'normal' | 'small' | 'large';

/** What every look of the button has in common. */
@Component({ selector: 'qor-versatile-button', template: '' })
export abstract class VersatileButtonComponent extends BaseVersatileComponent {
  @Input() fill: ButtonFill = 'color';
  @Input() color: ButtonColor = 'club';
  @Input() size: ButtonSize = 'normal';
  @Input() type: 'button' | 'submit' = 'button';
  @Input() isLoading: boolean | null = false;
  @Input() isDisabled: boolean | null = false;
  @Input() allowTabIndex = true;

  /** Later, so that it also works for a button that has just been shown. */
  focus(): void {
    setTimeout(() => this.focusHandler());
  }

  protected abstract focusHandler(): void;
}
