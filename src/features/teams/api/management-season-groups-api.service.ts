import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { SeasonGroup } from '../records/season-group';

@Injectable()
export class ManagementSeasonGroupsApiService extends CrudApiService<SeasonGroup> {
  readonly endpoint = 'management/season-groups';
  readonly model = SeasonGroup;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
