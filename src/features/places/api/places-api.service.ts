import { Injectable } from '@angular/core';
import { sortByOrder, withRelations } from '@core/query/data-grid-modifiers';
import { Place } from '../records/place';
import { HierarchyApiService } from './hierarchy-api.service';

@Injectable()
export class PlacesApiService extends HierarchyApiService<Place> {
  readonly endpoint = 'places';
  readonly model = Place;
  override readonly defaultAdditionalQueryModifiers = [
    sortByOrder,
    withRelations(['hierarchy_full_name', 'place_category_ids']),
  ];
}
