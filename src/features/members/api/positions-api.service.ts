import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { PlayerPosition } from '../records/player-position';

@Injectable()
export class PositionsApiService extends CodeListApiService<PlayerPosition> {
  readonly endpoint = 'positions';
  readonly model = PlayerPosition;
  override readonly defaultSorter = DataGridSorter.createFromJSON(['order']);
}
