import { Component, LOCALE_ID, computed, inject, input } from '@angular/core';

/** A number as the language writes it. */
@Component({ selector: 'qor-number-value', template: `{{ text() }}` })
export class NumberValueComponent {
  readonly value = input<number | string | null>();

  private readonly format = new Intl.NumberFormat(inject(LOCALE_ID), { maximumFractionDigits: 3 });

  protected readonly text = computed(() => {
    const value = this.value();
    if (value === null || value === undefined || value === '') return '';
    return Number.isFinite(Number(value)) ? this.format.format(Number(value)) : String(value);
  });
}
