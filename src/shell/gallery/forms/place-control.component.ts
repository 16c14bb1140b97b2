/*
 * Offers a place from a hierarchy as a single form control whose value is a place id. The inner
 * form holds the id, the hierarchy select asks hierarchyControlsDataFn$ for the chosen place with
 * its ancestors, and PlaceLevelControlComponent serves as the select to render. Registering the
 * component as its own value accessor with useExisting makes Angular forms talk to this very
 * instance.
 */
import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { type Observable, of } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { PlacesApiModule } from '@features/places/api/places-api.module';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { BaseHierarchyFormControl } from '@forms/controls/hierarchy-select/base-hierarchy-form-control.component';
import type { HierarchyData } from '@forms/controls/hierarchy-select/hierarchy-data';
import { HIERARCHY_FIELDS } from '@forms/controls/hierarchy-select/hierarchy-fields';
import { HierarchyFulltextSelectControlComponent } from '@forms/controls/hierarchy-select/hierarchy-fulltext-select-control.component';
import { PlaceLevelControlComponent } from './place-level-control.component';

@Component({
  selector: 'qor-gallery-place-control',
  imports: [HierarchyFulltextSelectControlComponent, PlacesApiModule, ReactiveFormsModule],
  template: `
    <div [formGroup]="internalForm">
      <qor-hierarchy-fulltext-select-control
        formControlName="hierarchy_model_id"
        [childPlaceholder]="childPlaceholder"
        [fulltextSelectControlComponent]="fulltextSelectControlComponent()"
        [hierarchyControlsDataFn$]="hierarchyControlsDataFn$"
        [label]="label"
        [ngControlForValidationStatus]="ngControl"
      />
    </div>
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: PlaceControlComponent, multi: true }],
})
export class PlaceControlComponent extends BaseHierarchyFormControl {
  private readonly places = inject(ManagementPlacesApiService);

  /**
   * Written as an arrow function because the template passes it on as a value; a plain method
   * would lose its this when the select calls it.
   */
  protected readonly hierarchyControlsDataFn$ = (): Observable<HierarchyData | null> => {
    // Read at the time of the call, so each call works with the current id.
    const id = this.value$.value;
    // An id of 7 requests place 7 together with its ancestors. Without an id there is nothing to
    // look up, so null is returned and no request is made.
    return id
      ? this.places.getSingle(id, createDataGridOptions(withRelations([HIERARCHY_FIELDS.ancestors])))
      : of(null);
  };

  protected override getFulltextSelectControlComponent(): ControlComponentConfiguration {
    // Passes on the inputs collected by the base class.
    return { component: PlaceLevelControlComponent, componentStaticInputs: this.getFormControlInputs() };
  }
}
