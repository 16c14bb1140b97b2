import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, sortByOrder, withFilter, withOnlyColumns } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { PlacesApiModule } from '@features/places/api/places-api.module';
import type { Place } from '@features/places/records/place';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';

/** The places of one level: the whole grounds, or the pitches within them. */
@Component({
  selector: 'qor-place-level-select-control',
  imports: [PlacesApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(PlaceLevelSelectControlComponent)],
})
export class PlaceLevelSelectControlComponent extends BaseFulltextSelectControl<Place, number> {
  private readonly places = inject(ManagementPlacesApiService);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<Place>> {
    return this.places.getAllWithMeta(query);
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(withOnlyColumns(['id', 'name']), sortByOrder);
  }

  override createQueryModifiersForFulltext(text: string): readonly DataGridModifier[] {
    return [withFilter('name', FilterOperator.CONTAINS, text)];
  }

  override mapItemToOption({ id, name }: Place): SelectControlOption<number> {
    return { value: id, label: name };
  }
}
