import { inject } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withFilter } from '@core/query/data-grid-modifiers';
import { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { DocumentsApiService } from '../api/documents-api.service';
import type { Document } from '../records/document';

/**
 * Loads a page of the documents that are in use. Who may read documents in general would also get those that are put
 * away. To be called where `inject` works.
 */
export function documentsLoader(): (request: RequestOptions) => Observable<PagedResponse<Document>> {
  const documents = inject(DocumentsApiService);
  const canReadAll$ = inject(GlobalPermissionsService).canActiveMember$({
    objectReferenceType: REFERENCE_TYPE.document,
    permissionType: 'read',
  });
  return (request) => {
    const { configuration } = coerceRequestOptions(request);
    return canReadAll$.pipe(
      take(1),
      map((canReadAll) =>
        modifyDataGridOptions(
          configuration.options ?? new DataGridOptions(),
          canReadAll ? withFilter('is_active', FilterOperator.EQUAL, true) : noModifier,
        ),
      ),
      switchMap((options) => documents.getAllWithMeta({ ...configuration, options })),
      take(1),
    );
  };
}
