import { Component, ErrorHandler, inject } from '@angular/core';
import { reportFailure } from '@core/errors/report-failure';
import { FilterNullValue } from '@core/query/filter-operator';
import { toSelectOptions } from '@core/records/to-select-options';
import { AbstractBaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/abstract-base-advanced-select-filter.component';
import { BaseAdvancedSelectFilterComponent } from '@data-grid/filters/select/base-advanced-select-filter.component';
import { EnumeratorsApiService } from '@features/enumerators/api/enumerators-api.service';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import { EnumeratorsModule } from '@features/enumerators/enumerators.module';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, map, of } from 'rxjs';

/** Asks for one gender, or for members of whom none is known. */
@Component({
  selector: 'qor-gender-filter',
  imports: [BaseAdvancedSelectFilterComponent, EnumeratorsModule],
  template: `<qor-base-advanced-select-filter [filterComponent]="this" />`,
})
export class GenderFilterComponent extends AbstractBaseAdvancedSelectFilterComponent {
  static override readonly relatedFilters = [['gender']];

  readonly columnsName = GenderFilterComponent.relatedFilters[0];
  readonly options$ = this.loadGenders(inject(EnumeratorsApiService), inject(TranslocoService), inject(ErrorHandler));

  private loadGenders(
    enumerators: EnumeratorsApiService,
    translations: TranslocoService,
    errorHandler: ErrorHandler,
  ): Observable<readonly SelectControlOption[]> {
    const notSet = {
      label: translations.translate<string>('shared/labels.not_set.val').toLowerCase(),
      value: FilterNullValue.null,
    };
    return enumerators.getSingle(EnumeratorName.gender).pipe(
      map((genders) => [...toSelectOptions(genders), notSet]),
      reportFailure(errorHandler, of([notSet])),
    );
  }
}
