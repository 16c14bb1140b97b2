import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { CountryIdControlComponent } from '@forms/controls/country/country-id-control.component';

/** Asks for the citizens of one country. */
@Component({
  selector: 'qor-nationality-filter',
  imports: [CountryIdControlComponent, FormsModule],
  template: `<qor-country-id-control [ngModel]="country" (ngModelChange)="country = $event; updateFilterValue()" />`,
})
export class NationalityFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['nationality']];

  readonly columnsName = NationalityFilterComponent.relatedFilters[0];
  country?: string | null;

  updateFilterValue(): void {
    this.replaceEntries([FilterOperator.EQUAL, this.country || undefined]);
  }

  protected override filterSet(): void {
    this.country = this.filter.findFilterByColumns(this.columnsName)?.value as string | undefined;
  }
}
