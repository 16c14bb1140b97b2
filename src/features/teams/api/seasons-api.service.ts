import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { Season } from '../records/season';

@Injectable()
export class SeasonsApiService extends CodeListApiService<Season> {
  static readonly endpoint = 'seasons';

  readonly endpoint = SeasonsApiService.endpoint;
  readonly model = Season;
  override readonly defaultSorter = DataGridSorter.createFromJSON(['-range_to', '-name']);
}
