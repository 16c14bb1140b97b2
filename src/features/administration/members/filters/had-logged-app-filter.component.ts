import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';

const DIRECTLY = ['had_logged_app_directly'];
const ANYBODY = ['had_logged_app'];

const CHOICES = {
  hadDirectly: { label: 'modules.members.filters/mobile_app.labels.member_positive.desc', entry: [DIRECTLY, true] },
  hadNotDirectly: { label: 'modules.members.filters/mobile_app.labels.member_negative.desc', entry: [DIRECTLY, false] },
  had: { label: 'modules.members.filters/mobile_app.labels.either_positive.desc', entry: [ANYBODY, true] },
  hadNot: { label: 'modules.members.filters/mobile_app.labels.either_negative.desc', entry: [ANYBODY, false] },
} as const;

type Choice = keyof typeof CHOICES;

/** Asks who uses this app: the member, or anybody who acts for them. */
@Component({
  selector: 'qor-had-logged-app',
  imports: [FormsModule, SelectControlShellComponent],
  template: `
    <qor-select-control
      [ngModel]="selectedOption"
      [options]="options"
      (ngModelChange)="selectedOption = $event; updateFilterValue()"
    />
  `,
})
export class HadLoggedAppFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [DIRECTLY, ANYBODY];

  private readonly translations = inject(TranslocoService);

  readonly columnsName = DIRECTLY;
  selectedOption: Choice = 'had';

  protected readonly options = Object.entries(CHOICES).map(([value, { label }]) => ({
    value,
    label: this.translations.translate<string>(label),
  }));

  updateFilterValue(): void {
    const [columns, value] = CHOICES[this.selectedOption].entry;
    this.filter.removeFilter(DIRECTLY);
    this.filter.removeFilter(ANYBODY);
    this.filter.resolveFilter(columns, FilterOperator.EQUAL, value);
  }

  protected override filterSet(): void {
    const directly = this.filter.findFilterByColumns(DIRECTLY);
    const anybody = this.filter.findFilterByColumns(ANYBODY);
    if (directly) this.selectedOption = directly.value === true ? 'hadDirectly' : 'hadNotDirectly';
    else if (anybody) this.selectedOption = anybody.value === true ? 'had' : 'hadNot';
    else this.updateFilterValue();
  }
}
