/*
 * Provides a searchable select over places, whose options come from the places API and whose value
 * is a numeric id. The base class supplies the behaviour; this class fills in how a query starts,
 * how it is run and how a record becomes an option. The query built in getInitialDataGridOptions
 * limits the columns to what mapItemToOption reads.
 */
import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByOrder, withOnlyColumns } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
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

/** A select over real records, as features write them. */
@Component({
  selector: 'qor-gallery-place-level-control',
  imports: [PlacesApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(PlaceLevelControlComponent)],
})
export class PlaceLevelControlComponent extends BaseFulltextSelectControl<Place, number> {
  private readonly places = inject(ManagementPlacesApiService);

  /**
   * Passes the query on untouched and returns the response with its paging data, not just the
   * records.
   */
  override loadItems$(query: DataGridOptions): Observable<PagedResponse<Place>> {
    return this.places.getAllWithMeta(query);
  }

  override getInitialDataGridOptions(): DataGridOptions {
    // Only id and name are requested. An option that needs another property of the place needs its
    // column added here too, or the property won't be requested.
    return createDataGridOptions(sortByOrder, withOnlyColumns(['id', 'name']));
  }

  /**
   * A place { id: 7, name: 'Hall' } becomes { value: 7, label: 'Hall' }: the form stores 7 and the
   * user reads Hall.
   */
  override mapItemToOption({ id, name }: Place): SelectControlOption<number> {
    return { value: id, label: name };
  }
}
