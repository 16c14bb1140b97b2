import { Injectable, inject } from '@angular/core';
import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { PlayerPosition } from '../records/player-position';
import { PositionsApiService } from './positions-api.service';

@Injectable()
export class ManagementPositionsApiService extends CrudApiService<PlayerPosition> {
  readonly endpoint = 'management/positions';
  readonly model = PlayerPosition;
  override readonly bulkActionsKey = 'positions';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  private readonly generalPositions = inject(PositionsApiService);

  protected override modificationCallbackPipe<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => {
      this.clearCache();
      this.generalPositions.clearCache();
    });
  }
}
