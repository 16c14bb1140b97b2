import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { TrainerRole } from '../records/trainer-role';

@Injectable()
export class ManagementTrainerRolesApiService extends CrudApiService<TrainerRole> {
  readonly endpoint = 'management/trainer-roles';
  readonly model = TrainerRole;
  override readonly bulkActionsKey = 'trainer_roles';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
