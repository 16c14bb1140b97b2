import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { IconName } from '@core/graphics/icon-name';
import { ViewportService } from '@core/platform/viewport.service';
import { PillButtonComponent } from '@kit/pill-button/pill-button.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';

/** The button by which an add-on is opened from the tool bar. Desktops have a tooltip in place of the text. */
@Component({
  selector: 'qor-addon-trigger',
  imports: [PillButtonComponent, TooltipDirective],
  template: `
    <qor-pill-button
      [attr.aria-label]="label()"
      [icon]="icon()"
      [qorAtom]="isActive() ? 'secondary' : 'medium'"
      [qorTooltip]="isMobile() ? null : label()"
      >{{ isMobile() ? label() : '' }}</qor-pill-button
    >
  `,
})
export class AddonTriggerComponent {
  readonly icon = input.required<IconName>();
  /** Already translated. */
  readonly label = input.required<string>();
  /** Shows that the add-on has changed the rows. */
  readonly isActive = input(false);

  protected readonly isMobile = toSignal(inject(ViewportService).isMobile$);
}
