import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { DataApiService } from '@core/api/data-api.service';
import { dataSourceCacheEndpoint } from '@core/api/data-source-cache-endpoint';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { SignupCategory } from './signup-category';

@Injectable()
export class SignupCategoriesApiService extends CrudApiService<SignupCategory> {
  static readonly endpoint = 'signup-categories';

  readonly endpoint = SignupCategoriesApiService.endpoint;
  readonly model = SignupCategory;
  override readonly cacheEnabled = true;
  protected override readonly relatedEndpoints = [
    dataSourceCacheEndpoint(DataApiService.endpoint, REFERENCE_TYPE.signupCategory),
  ];
}
