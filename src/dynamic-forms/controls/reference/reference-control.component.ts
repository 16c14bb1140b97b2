import { Component, Input, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { DataApiModule } from '@core/api/data-api.module';
import type { DataItem } from '@core/api/data-api-response';
import { DataApiService } from '@core/api/data-api.service';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { DataGridFilter } from '@core/query/data-grid-filter';
import type { FilterItemJson } from '@core/query/data-grid-filter-item';
import {
  type DataGridModifier,
  withFilter,
  withPagination,
  withSuggest,
  withVisibleCells,
} from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { DataGridPaginator } from '@core/query/data-grid-paginator';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { FilterOperator } from '@core/query/filter-operator';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import type { VersatileConfiguration } from '@kit/versatile/relayed-members';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';

/** Chooses among records that only the gateway knows: teams, categories, whatever the field names. */
@Component({
  selector: 'qor-reference-control',
  imports: [DataApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(ReferenceControlComponent)],
})
export class ReferenceControlComponent extends BaseFulltextSelectControl<DataItem> {
  static readonly versatileConfiguration: VersatileConfiguration = {
    versatileExcludedInputs: [
      'referenceTypeId',
      'selectReferenceKey',
      'selectReferenceLabel',
      'selectReferenceSort',
      'selectReferenceFilters',
    ],
  };

  private readonly dataApi = inject(DataApiService);

  @Input() referenceTypeId!: number;
  /** The property that stands for a record in the value. */
  @Input() selectReferenceKey!: string;
  /** The property by which people know it. */
  @Input() selectReferenceLabel!: string;
  @Input() selectReferenceSort?: readonly string[] | null;
  @Input() selectReferenceFilters?: readonly FilterItemJson[] | null;

  override getInitialDataGridOptions(): DataGridOptions {
    const options = new DataGridOptions();
    options.sorter = DataGridSorter.createFromJSON(this.selectReferenceSort ?? []);
    options.filter = DataGridFilter.createFromJSON(this.selectReferenceFilters ?? []);
    return options;
  }

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<DataItem>> {
    const properties = withVisibleCells([this.selectReferenceKey, this.selectReferenceLabel]);
    return this.dataApi
      .getData(this.referenceTypeId, modifyDataGridOptions(query, properties))
      .pipe(map(({ data, pagination }) => ({ data: data ?? [], meta: pagination ?? emptyPagedResponse.meta })));
  }

  override mapItemToOption({ properties }: DataItem): SelectControlOption {
    const label = properties[this.selectReferenceLabel];
    return {
      value: properties[this.selectReferenceKey]?.value,
      label: String(label?.display_value ?? label?.value ?? ''),
    };
  }

  override createQueryModifiersForFulltext(text: string): readonly DataGridModifier[] {
    return [withSuggest(text)];
  }

  /** All of them on one page: the data endpoint always answers in pages. */
  override createQueryModifiersForIdentifiers(identifiers: readonly unknown[]): readonly DataGridModifier[] {
    const pageSize = Math.max(identifiers.length, DataGridPaginator.defaultItemsCountPerPage);
    return [withFilter(this.selectReferenceKey, FilterOperator.IN, identifiers), withPagination(pageSize)];
  }
}
