import { Injectable, inject } from '@angular/core';
import { type MonoTypeOperatorFunction, type Observable, map, switchMap, take, tap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { Place } from '../records/place';
import { PlacesApiService } from './places-api.service';

@Injectable()
export class ManagementPlacesApiService extends CrudApiService<Place> {
  static readonly endpoint = 'management/places';

  readonly endpoint = ManagementPlacesApiService.endpoint;
  readonly model = Place;
  override readonly bulkActionsKey = 'places';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  private readonly generalPlacesApiService = inject(PlacesApiService);

  /** Sends nothing but the visibility. */
  updatePlaceVisibility({ id, visible_on_web }: Place): Observable<Place> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.patch(url, { visible_on_web })),
      this.modificationCallbackPipe(),
      map((answer) => new Place(answer)),
    );
  }

  protected override modificationCallbackPipe<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => {
      this.clearCache();
      this.generalPlacesApiService.clearCache();
    });
  }
}
