import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { MemberHealthCheckup } from '../records/member-health-checkup';

@Injectable()
export class ManagementHealthCheckupsApiService extends CrudApiService<MemberHealthCheckup> {
  readonly endpoint = 'management/health-checkups';
  readonly model = MemberHealthCheckup;
}
