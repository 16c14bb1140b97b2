import { Injectable } from '@angular/core';
import { type Observable, filter, map, switchMap, take, throwError } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { SecretariatRequestAttachment } from '../records/secretariat-request-attachment';

const refuse = (): Observable<never> => throwError(() => 'not implemented');

/** Attachments are added, and later marked for deletion; nobody changes or deletes them here. */
@Injectable()
export class SecretariatRequestAttachmentsApiService extends CrudApiService<SecretariatRequestAttachment> {
  readonly endpoint = 'secretariat-request-attachments';
  readonly model = SecretariatRequestAttachment;

  /** Asks the club to delete them; gives the ids of those that it has marked. */
  markForDeletion(ids: readonly number[]): Observable<number[] | undefined> {
    const filters = DataGridFilter.create([['id'], FilterOperator.IN, [...new Set(ids)]]).getInJSON();
    return this.apiEnvironment$.pipe(
      filter((environment) => !!environment?.apiUrl),
      take(1),
      switchMap((environment) =>
        this.httpClient.post<{ ids?: number[] } | null>(`${environment?.apiUrl}/bulk/${this.endpoint}`, {
          data: null,
          filters,
          operation: 'delete',
        }),
      ),
      map((answer) => answer?.ids),
    );
  }

  override update = refuse;
  override updatePart = refuse;
  override delete = refuse;
}
