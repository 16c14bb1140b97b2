import { Pipe, type PipeTransform } from '@angular/core';
import type { ObjectPermissionsQuery } from './objects-permissions.service';

/** Types a record that a template writes down as a question for `qorPermissioned`. */
@Pipe({ name: 'asObjectPermissionsQuery' })
export class AsObjectPermissionsQueryPipe implements PipeTransform {
  transform(query: ObjectPermissionsQuery): ObjectPermissionsQuery {
    return query;
  }
}
