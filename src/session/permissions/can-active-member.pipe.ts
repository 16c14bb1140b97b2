import { Pipe, type PipeTransform, inject } from '@angular/core';
import { type ObjectPermissionsQuery, ObjectsPermissionsService } from './objects-permissions.service';

/** Whether the record itself lets the acting member do something; what only the club's rights could allow counts as no. */
@Pipe({ name: 'qorCanActiveMember' })
export class CanActiveMemberPipe implements PipeTransform {
  private readonly permissions = inject(ObjectsPermissionsService);

  transform(query: ObjectPermissionsQuery): boolean {
    return this.permissions.canActiveMember(query);
  }
}
