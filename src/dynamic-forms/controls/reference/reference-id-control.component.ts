import { Component, Input, type SimpleChanges, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { type Observable, map, of } from 'rxjs';
import { DataApiModule } from '@core/api/data-api.module';
import type { DataItem } from '@core/api/data-api-response';
import { DataApiService } from '@core/api/data-api.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withVisibleCells } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { HierarchyEntity } from '@core/records/hierarchy-entity';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { BaseHierarchyFormControl } from '@forms/controls/hierarchy-select/base-hierarchy-form-control.component';
import type { HierarchyData } from '@forms/controls/hierarchy-select/hierarchy-data';
import { HierarchyFulltextSelectControlComponent } from '@forms/controls/hierarchy-select/hierarchy-fulltext-select-control.component';
import { ReferenceControlComponent } from './reference-control.component';

/** Chooses one of the records of a tree, level by level, as a place in a sports ground. */
@Component({
  selector: 'qor-reference-id-control',
  imports: [DataApiModule, HierarchyFulltextSelectControlComponent, ReactiveFormsModule],
  template: `
    <div [formGroup]="internalForm">
      <qor-hierarchy-fulltext-select-control
        formControlName="hierarchy_model_id"
        [childPlaceholder]="childPlaceholder"
        [fulltextSelectControlComponent]="fulltextSelectControlComponent()"
        [hierarchyControlsDataFn$]="hierarchyControlsDataFn$"
        [label]="label"
        [labelOnTop]="labelOnTop"
        [ngControlForValidationStatus]="ngControl"
      />
    </div>
  `,
  styles: ':host { display: block; }',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: ReferenceIdControlComponent, multi: true }],
})
export class ReferenceIdControlComponent extends BaseHierarchyFormControl {
  private readonly dataApi = inject(DataApiService);

  @Input() referenceTypeId!: number;
  /** Of the select of every level. */
  @Input() fulltextSelectComponentStaticInputs?: Readonly<Record<string, unknown>>;

  protected readonly hierarchyControlsDataFn$ = (): Observable<HierarchyData | null> => {
    const id = this.value$.value;
    return id ? this.findRecord(id) : of(null);
  };

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    if ('fulltextSelectComponentStaticInputs' in changes)
      this.fulltextSelectControlComponent.set(this.getFulltextSelectControlComponent());
  }

  protected override getFulltextSelectControlComponent(): ControlComponentConfiguration {
    return {
      component: ReferenceControlComponent,
      componentStaticInputs: { ...this.getFormControlInputs(), ...this.fulltextSelectComponentStaticInputs },
      injector: this.injector,
    };
  }

  private findRecord(id: number): Observable<HierarchyData | null> {
    const query = createDataGridOptions(
      withVisibleCells(['id', 'name', 'ancestors']),
      withFilter('id', FilterOperator.EQUAL, id),
    );
    return this.dataApi
      .getData(this.referenceTypeId, query)
      .pipe(map(({ data }) => (data?.[0] ? toHierarchy(data[0]) : null)));
  }
}

function toHierarchy({ properties: { id, name, ancestors } }: DataItem): HierarchyData {
  const above = (ancestors?.value ?? []) as readonly unknown[];
  return {
    id: id?.value as number,
    name: name?.value as string,
    ancestors: above.map((ancestor) => new HierarchyEntity(ancestor)),
  };
}
