import { Injectable, NgModule } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { PagedResponse } from '@core/query/paged-response';
import { Role, RolePermission } from '@session/records/role';

@Injectable()
export class RolesApiService extends CrudApiService<Role> {
  readonly endpoint = 'management/roles';
  readonly model = Role;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  getRolePermissions({ id }: Role): Observable<RolePermission[]> {
    return this.buildUrl(`${id}/permissions`).pipe(
      switchMap((url) => this.get<PagedResponse>(url)),
      this.toArrayOf(RolePermission),
    );
  }
}

@NgModule({ providers: [RolesApiService] })
export class RolesApiModule {}
