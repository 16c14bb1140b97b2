import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { PlayerPosition } from '../records/player-position';

@Injectable()
export class ManagementPositionsApiService extends CrudApiService<PlayerPosition> {
  readonly endpoint = 'management/positions';
  readonly model = PlayerPosition;
  override readonly bulkActionsKey = 'positions';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  protected override readonly relatedEndpoints = ['positions'];
}
