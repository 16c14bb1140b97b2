import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { SignupParticipant } from './signup';

@Injectable()
export class SignupParticipantsApiService extends CrudApiService<SignupParticipant> {
  static readonly endpoint = 'signup-participants';

  readonly endpoint = SignupParticipantsApiService.endpoint;
  readonly model = SignupParticipant;
  override readonly cacheEnabled = true;
}
