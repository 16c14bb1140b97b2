import { Component, inject, input } from '@angular/core';
import { forkJoin, map, of, switchMap, take } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withOnlyColumns, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { PlacesApiModule } from '@features/places/api/places-api.module';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import type { PlaceEvents } from '../../records/place-events';
import { PlaceEventsListComponent } from './place-events-list.component';
import { listAncestors, listDescendants, listPlace } from './place-events-lists';

const PLACE_RELATIONS = ['ancestors', 'hierarchy_full_name'];
const PLACE_OPTIONS = createDataGridOptions(withRelations(PLACE_RELATIONS), withOnlyColumns(PLACE_RELATIONS));

const placesById = (ids: readonly unknown[]) =>
  createDataGridOptions(
    withFilter('id', FilterOperator.IN, ids),
    withOnlyColumns(['hierarchy_full_name', 'id']),
    withRelations(['hierarchy_full_name']),
    withoutPagination,
  );

/** What else takes place there: around the place, at the place, and within it. */
@Component({
  selector: 'qor-event-collision-dialog-content',
  imports: [LoadedComponent, PlaceEventsListComponent, PlacesApiModule],
  template: `
    <qor-loaded [of]="lists">
      @for (list of lists.value(); track list.placeName) {
        <qor-place-events-list [placeEventsListData]="list" />
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }

    qor-place-events-list + qor-place-events-list {
      margin-top: var(--qor-space-5);
    }
  `,
})
export class EventCollisionDialogContentComponent {
  private readonly places = inject(ManagementPlacesApiService);

  readonly placeEventsHierarchy = input.required<PlaceEvents>();
  readonly placeId = input.required<number>();

  protected readonly lists = keepLoaded({
    params: () => ({ placeEvents: this.placeEventsHierarchy(), placeId: this.placeId() }),
    load: (request, { placeEvents, placeId }) =>
      forkJoin([
        this.places.getSingle(placeId, { ...request, ...QUIET_REQUEST, options: PLACE_OPTIONS }).pipe(take(1)),
        this.loadDescendants(placeEvents),
      ]).pipe(
        map(([place, descendants]) =>
          [
            ...listAncestors(placeEvents, place),
            listPlace(placeEvents, place),
            ...listDescendants(placeEvents, descendants),
          ].filter((list) => list !== null),
        ),
      ),
  });

  private loadDescendants({ descendant_places: group }: PlaceEvents) {
    if (!group?.events_count) return of([]);
    const ids = [...new Set((group.events ?? []).map(({ place_id }) => place_id))];
    return of(ids).pipe(
      switchMap(() => this.places.getAll({ ...QUIET_REQUEST, options: placesById(ids) })),
      take(1),
    );
  }
}
