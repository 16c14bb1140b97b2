import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { SecretariatRequestCategory } from '../records/secretariat-request-category';

@Injectable()
export class SecretariatRequestCategoriesApiService extends ReadApiService<SecretariatRequestCategory> {
  readonly endpoint = 'secretariat-request-categories';
  readonly model = SecretariatRequestCategory;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
