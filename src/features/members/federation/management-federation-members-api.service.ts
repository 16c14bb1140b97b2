import { Injectable } from '@angular/core';
import { type MonoTypeOperatorFunction, type Observable, map, switchMap, take, tap } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { FederationMember, type FederationType } from './federation-member';
import { FisFederationMembersApiService } from './fis-federation-members-api.service';

/** Members and players tell whether the federation knows them. */
const CHANGED_WITH_IT = [
  'teams',
  'management/teams',
  'team-members',
  'management/team-members',
  'management/members',
  FisFederationMembersApiService.endpoint,
];

@Injectable()
export class ManagementFederationMembersApiService extends ReadApiService<FederationMember> {
  static readonly endpoint = 'management/federation-members';

  readonly endpoint = ManagementFederationMembersApiService.endpoint;
  readonly model = FederationMember;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** Takes over a file that the federation has exported. */
  importFederationMembers(country: string, type: FederationType, file_id: number): Observable<unknown> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { country, type, file_id })),
      this.clearAffected(),
    );
  }

  pairWithMember(id: number, member_id: number | null): Observable<FederationMember> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.patch(url, { member_id })),
      map((answer) => new FederationMember(answer)),
      this.clearAffected(),
    );
  }

  delete(id: number): Observable<unknown> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url)),
      this.clearAffected(),
    );
  }

  private clearAffected<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => {
      this.clearCache();
      for (const endpoint of CHANGED_WITH_IT) this.apiCache.clearEndpoint(endpoint);
    });
  }
}
