import { Component, ErrorHandler, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, Subject, catchError, map, of, switchMap, take } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withOnlyColumns, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import { PlaceIdControlComponent } from '@features/events/planning/place/place-id-control.component';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { PlacesApiModule } from '@features/places/api/places-api.module';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { DynamicMultipliedValueControlShellComponent } from '@forms/controls/dynamic-multiplied-value/dynamic-multiplied-value-control-shell.component';

/** Asks for events at some places and, where these have parts, at all of their parts as well. */
@Component({
  selector: 'qor-place-filter',
  imports: [
    CheckboxControlShellComponent,
    DynamicMultipliedValueControlShellComponent,
    FormsModule,
    PlacesApiModule,
    TranslocoPipe,
  ],
  template: `
    <qor-dynamic-multiplied-value-control
      [isDraggingAvailable]="false"
      [isEditModeAvailable]="true"
      [multipliedDynamicControlComponentConfiguration]="placeControl"
      [ngModel]="rows()"
      (ngModelChange)="choosePlaces($event)"
    />
    @if (havePlacesParts()) {
      <qor-checkbox-control
        [label]="'modules.events.filters/place.labels.include_children_places.val' | transloco"
        [ngModel]="areChildrenIncluded()"
        (ngModelChange)="includeChildren($event === true)"
      />
    }
  `,
})
export class PlaceFilterComponent extends BaseAdvancedDataGridFilterComponent {
  static override readonly relatedFilters = [['place_id'], ['ancestor_place_id']];

  private readonly places = inject(ManagementPlacesApiService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly changedPlaces$ = new Subject<readonly number[]>();
  private placeIds: readonly number[] = [];

  readonly columnsName = PlaceFilterComponent.relatedFilters[0];

  protected readonly placeControl: ControlComponentConfiguration = {
    component: PlaceIdControlComponent,
    componentStaticInputs: {
      hideInnerLabel: true,
      labelOnTop: true,
      childPlaceholder: inject(TranslocoService).translate('modules.places/labels.hierarchy_self_place.val'),
    },
  };
  /** As the control has them, empty ones included. */
  protected readonly rows = signal<readonly unknown[]>([]);
  protected readonly areChildrenIncluded = signal(false);
  protected readonly havePlacesParts = signal(false);

  constructor() {
    super();
    this.changedPlaces$
      .pipe(
        switchMap((ids) => this.checkForParts(ids)),
        takeUntilDestroyed(),
      )
      .subscribe((haveParts) => {
        this.havePlacesParts.set(haveParts);
        if (!haveParts) this.includeChildren(false);
      });
  }

  updateFilterValue(): void {
    const [place, ancestor] = PlaceFilterComponent.relatedFilters;
    this.filter.removeFilter(place);
    this.filter.removeFilter(ancestor);
    if (!this.placeIds.length) return;
    this.filter.resolveFilter(this.areChildrenIncluded() ? ancestor : place, FilterOperator.IN, this.placeIds);
  }

  protected choosePlaces(rows: readonly unknown[] | null): void {
    this.rows.set(rows ?? []);
    const ids = toIds(rows);
    if (ids.join() === this.placeIds.join()) return;
    this.placeIds = ids;
    this.updateFilterValue();
    this.changedPlaces$.next(ids);
  }

  protected includeChildren(areIncluded: boolean): void {
    if (areIncluded === this.areChildrenIncluded()) return;
    this.areChildrenIncluded.set(areIncluded);
    this.updateFilterValue();
  }

  protected override filterSet(): void {
    const [place, ancestor] = PlaceFilterComponent.relatedFilters.map((columns) =>
      this.filter.findFilterByColumns(columns),
    );
    this.placeIds = toIds([(place ?? ancestor)?.value].flat());
    this.rows.set(this.placeIds);
    this.areChildrenIncluded.set(!place && !!ancestor);
    this.havePlacesParts.set(this.areChildrenIncluded());
    if (this.placeIds.length) this.changedPlaces$.next(this.placeIds);
  }

  /** Without an answer nothing changes. */
  private checkForParts(ids: readonly number[]): Observable<boolean> {
    if (!ids.length) return of(false);
    const options = createDataGridOptions(
      withFilter('id', FilterOperator.IN, ids),
      withRelations(['is_leaf']),
      withOnlyColumns(['is_leaf']),
      withoutPagination,
    );
    return this.places.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      map((places) => places.some(({ is_leaf }) => is_leaf === false)),
      catchError((error: unknown) => {
        this.errorHandler.handleError(error);
        return of(this.havePlacesParts());
      }),
    );
  }
}

const toIds = (values: readonly unknown[] | null): number[] =>
  (values ?? []).filter((value): value is number => typeof value === 'number');
