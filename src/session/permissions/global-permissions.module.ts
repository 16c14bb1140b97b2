import { NgModule } from '@angular/core';
import { GlobalPermissionsService } from './global-permissions.service';
import { ObjectsPermissionsService } from './objects-permissions.service';
import { PermissionPoliciesApiModule } from './permission-policies-api.service';

/** Import it where the API environment is that of the selected login. */
@NgModule({
  imports: [PermissionPoliciesApiModule],
  providers: [GlobalPermissionsService, ObjectsPermissionsService],
})
export class GlobalPermissionsModule {}
