import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { Consent } from '../records/consent';

@Injectable()
export class ConsentsApiService extends ReadApiService<Consent> {
  readonly endpoint = 'consents';
  readonly model = Consent;
}
