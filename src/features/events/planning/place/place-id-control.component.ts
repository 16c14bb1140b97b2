import { Component, Input, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, of, throwError } from 'rxjs';
import { isGone } from '@core/errors/is-gone';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withRelations } from '@core/query/data-grid-modifiers';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { PlacesApiModule } from '@features/places/api/places-api.module';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { BaseHierarchyFormControl } from '@forms/controls/hierarchy-select/base-hierarchy-form-control.component';
import type { HierarchyData } from '@forms/controls/hierarchy-select/hierarchy-data';
import { HIERARCHY_FIELDS } from '@forms/controls/hierarchy-select/hierarchy-fields';
import { HierarchyFulltextSelectControlComponent } from '@forms/controls/hierarchy-select/hierarchy-fulltext-select-control.component';
import { PlaceLevelSelectControlComponent } from './place-level-select-control.component';

const { ancestors } = HIERARCHY_FIELDS;
const WITH_ANCESTORS = createDataGridOptions(withRelations([ancestors]), withOnlyColumns([ancestors, 'id', 'name']));

/** One of the club's places, level by level. */
@Component({
  selector: 'qor-place-id-control',
  imports: [HierarchyFulltextSelectControlComponent, PlacesApiModule, ReactiveFormsModule, TranslocoPipe],
  template: `
    @if (fulltextSelectControlComponent(); as levelSelect) {
      <div [formGroup]="internalForm">
        <qor-hierarchy-fulltext-select-control
          formControlName="hierarchy_model_id"
          [childPlaceholder]="childPlaceholder || 'modules.places/labels.hierarchy_self_place.val' | transloco"
          [fulltextSelectControlComponent]="levelSelect"
          [hierarchyControlsDataFn$]="hierarchyControlsDataFn$"
          [label]="label"
          [ngControlForValidationStatus]="ngControlForValidationStatus ?? ngControl"
        />
      </div>
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: PlaceIdControlComponent, multi: true }],
})
export class PlaceIdControlComponent extends BaseHierarchyFormControl {
  private readonly places = inject(ManagementPlacesApiService);
  private readonly translations = inject(TranslocoService);

  @Input() hideInnerLabel = false;

  /** A place that is gone counts as none. */
  readonly hierarchyControlsDataFn$ = (): Observable<HierarchyData | null> => {
    const id = this.value$.value;
    return id ? this.loadPlace(id) : of(null);
  };

  protected override getFulltextSelectControlComponent(): ControlComponentConfiguration {
    const { hideInnerLabel, label, placeholder, helpText, toolTip } = this;
    return {
      component: PlaceLevelSelectControlComponent,
      componentStaticInputs: {
        placeholder: placeholder || this.translations.translate('modules.places/labels.choose_place_placeholder.val'),
        label: hideInnerLabel ? null : label || this.translations.translate('modules.places/labels.place.val'),
        labelOnTop: hideInnerLabel,
        helpText,
        toolTip,
      },
    };
  }

  private loadPlace(id: number): Observable<HierarchyData | null> {
    return this.places.getSingle(id, { ...QUIET_REQUEST, options: WITH_ANCESTORS }).pipe(
      // Without its name the event would look as if it had no place.
      retryWithoutAnswer(),
      catchError((error: unknown) => (isGone(error) ? of(null) : throwError(() => error))),
    );
  }
}
