import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { DataView } from '../records/data-view';

@Injectable()
export class DataViewsApiService extends CrudApiService<DataView> {
  readonly endpoint = 'management/data-views';
  readonly model = DataView;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
