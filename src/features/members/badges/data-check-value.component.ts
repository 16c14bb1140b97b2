import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { isPastDate } from '@core/i18n/is-past-date';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import type { PersonalDataCheck } from '../records/personal-data-check';
import { DataCheckStatusPipe } from './data-check-status.pipe';

/** The state of a personal-data check in a table; one that the club has asked for is underlined. */
@Component({
  selector: 'qor-data-check-value',
  imports: [ColoredTextComponent, DataCheckStatusPipe, TooltipDirective, TranslocoPipe],
  template: `
    @if (value(); as value) {
      <qor-colored-text
        [class.manual]="isManual()"
        [coloredText]="value | dataCheckStatus"
        [qorTooltip]="isManual() ? ('modules.members/labels.personal_data_check_enforced.val' | transloco) : null"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .manual {
      border-bottom: 1px dotted var(--theme-color-warning);
    }
  `,
})
export class DataCheckValueComponent {
  readonly value = input<PersonalDataCheck | null>();

  protected readonly isManual = computed(() => {
    const { next_check_manual, valid_until } = this.value() ?? {};
    return !!next_check_manual && !!valid_until && !isPastDate(valid_until);
  });
}
