import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { Supporter } from './supporter';

@Injectable()
export class SupportersApiService extends ReadApiService<Supporter> {
  readonly endpoint = 'supporters';
  readonly model = Supporter;
}
