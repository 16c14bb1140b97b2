import { Injectable } from '@angular/core';
import { Banner } from '@core/records/banner';
import { ReadApiService } from './read-api.service';

@Injectable()
export class BannersApiService extends ReadApiService<Banner> {
  readonly endpoint = 'banners';
  readonly model = Banner;
}
