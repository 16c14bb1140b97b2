import { Injectable, NgModule } from '@angular/core';
import { type Observable, switchMap, take, tap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';

/** What can be taken back out of the trash, by the names of the gateway. */
export enum TrashEntityKind {
  members = 'members',
  teams = 'teams',
  places = 'places',
  federationMembers = 'federation-members',
  memberFiles = 'member-files',
  memberAccounts = 'member-accounts',
  banners = 'banners',
  signupCategories = 'signup-categories',
  signupParticipants = 'signup-participants',
}

const WITHOUT_MANAGEMENT: readonly string[] = [TrashEntityKind.signupCategories, TrashEntityKind.signupParticipants];
const KINDS: readonly string[] = Object.values(TrashEntityKind);

@Injectable()
export class TrashApiService extends BaseApiService {
  readonly endpoint = 'trash';

  /** Through which endpoint the club's staff reads records of a kind. */
  static resolveEndpointName(kind: string): string | undefined {
    if (!KINDS.includes(kind)) return undefined;
    return WITHOUT_MANAGEMENT.includes(kind) ? kind : `management/${kind}`;
  }

  recover(kind: TrashEntityKind, id: number): Observable<unknown> {
    return this.buildUrl(`${kind}/${id}`).pipe(
      take(1),
      switchMap((url) => this.httpClient.patch(url, { recover: true })),
      tap(() => {
        const endpoint = TrashApiService.resolveEndpointName(kind);
        for (const name of endpoint ? [kind, endpoint] : []) this.apiCache.clearEndpoint(name);
      }),
    );
  }
}

@NgModule({ providers: [TrashApiService] })
export class TrashApiModule {}
