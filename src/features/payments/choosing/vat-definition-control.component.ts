import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { map } from 'rxjs';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { AbstractBaseSelectControl } from '@forms/controls/base-select/abstract-base-select-control.component';
import { BaseSelectControl } from '@forms/controls/base-select/base-select-control.component';
import { PaymentsApiModule } from '../api/payments-api.module';
import { VatDefinitionsApiService } from '../api/vat-definitions-api.service';

/** Chooses one of the club's rates of VAT, by its id. */
@Component({
  selector: 'qor-vat-definition-control',
  imports: [BaseSelectControl, PaymentsApiModule],
  template: `<qor-base-select-control [abstractControl]="this" />`,
  styles: ':host { display: block; }',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: VatDefinitionControlComponent, multi: true }],
})
export class VatDefinitionControlComponent extends AbstractBaseSelectControl {
  override readonly options$ = inject(VatDefinitionsApiService)
    .getAll(createDataGridOptions(withoutPagination))
    .pipe(
      map((definitions) =>
        definitions.map(({ id, name, percentage }) => ({ value: id, label: `${name} (${percentage} %)` })),
      ),
      shareUntilDestroyed(),
    );
}
