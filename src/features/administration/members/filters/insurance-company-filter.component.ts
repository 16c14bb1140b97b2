import { Component, inject } from '@angular/core';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';
import { InsuranceCompaniesApiModule } from '@features/members/api/insurance-companies-api.service';
import { InsuranceCompaniesApiService } from '@features/members/api/insurance-companies-api.service';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';

/** Asks who insures members. */
@Component({
  selector: 'qor-insurance-company-filter',
  imports: [BaseAdvancedSelectFilterComponent, InsuranceCompaniesApiModule],
  template: `<qor-base-advanced-select-filter [filterComponent]="this" />`,
})
export class InsuranceCompanyFilterComponent extends AbstractBaseAdvancedSelectFilterComponent {
  static override readonly relatedFilters = [['insurance_company_id']];

  readonly columnsName = InsuranceCompanyFilterComponent.relatedFilters[0];
  override isMultiple = true;
  readonly options$ = loadFilterOptions(inject(InsuranceCompaniesApiService), { label: ({ formatted }) => formatted });
}
