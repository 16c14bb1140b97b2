import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';

export interface BirthInfoValue {
  age?: number | null;
  birthdate?: Date | null;
}

/** The birth date and the age, as far as they are known. */
@Component({
  selector: 'qor-birth-info-value',
  imports: [FancyDatePipe, TranslocoPipe],
  template: `
    @if (value(); as value) {
      {{ value.birthdate | fancyDate: 'systemDate' }}
      @if (value.age !== null && value.age !== undefined) {
        <span>{{ value.birthdate ? ' / ' : '' }}{{ 'shared/labels.age.val' | transloco: { years: value.age } }}</span>
      }
    }
  `,
  styles: `
    span {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class BirthInfoValueComponent {
  readonly value = input<BirthInfoValue | null>();
}
