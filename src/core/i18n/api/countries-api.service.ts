import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { Country } from '../records/country';

@Injectable()
export class CountriesApiService extends ReadApiService<Country> {
  readonly endpoint = 'countries';
  readonly model = Country;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
