import { Injectable, NgModule } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { PermissionPolicies } from '@session/records/permission-policies';

@Injectable()
export class PermissionPoliciesApiService extends BaseApiService {
  readonly endpoint = 'auth/permission-policies';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  getPermissionPolicies(referenceType: number): Observable<PermissionPolicies> {
    return this.buildUrl(referenceType).pipe(
      take(1),
      switchMap((url) => this.get(url)),
      map((answer) => new PermissionPolicies(answer)),
    );
  }
}

@NgModule({ providers: [PermissionPoliciesApiService] })
export class PermissionPoliciesApiModule {}
