import { Injectable } from '@angular/core';
import { ManagementBanner } from '@core/records/management-banner';
import { CrudApiService } from './crud-api.service';

@Injectable()
export class ManagementBannersApiService extends CrudApiService<ManagementBanner> {
  static readonly endpoint = 'management/banners';

  readonly endpoint = ManagementBannersApiService.endpoint;
  readonly model = ManagementBanner;
}
