import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { FederationMember } from './federation-member';

/** Asks the federation's own system. */
@Injectable()
export class FisFederationMembersApiService extends ReadApiService<FederationMember> {
  static readonly endpoint = 'management/fis-federation-members';

  readonly endpoint = FisFederationMembersApiService.endpoint;
  readonly model = FederationMember;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
