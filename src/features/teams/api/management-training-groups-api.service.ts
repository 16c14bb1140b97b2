import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { TrainingGroup } from '../records/training-group';

@Injectable()
export class ManagementTrainingGroupsApiService extends CrudApiService<TrainingGroup> {
  readonly endpoint = 'management/training-groups';
  readonly model = TrainingGroup;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
