import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { TrainerRole } from '../records/trainer-role';
import { SORTED_BY_ORDER } from './sorted-by-order';

@Injectable()
export class TrainerRolesApiService extends CodeListApiService<TrainerRole> {
  readonly endpoint = 'trainer-roles';
  readonly model = TrainerRole;
  override readonly defaultSorter = SORTED_BY_ORDER;
}
