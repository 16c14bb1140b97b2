import { Injectable } from '@angular/core';
import { type Observable, map, take } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination } from '@core/query/data-grid-modifiers';
import { VatDefinition } from '../records/vat-definition';

@Injectable()
export class VatDefinitionsApiService extends ReadApiService<VatDefinition> {
  readonly endpoint = 'vat-definitions';
  readonly model = VatDefinition;
  override readonly cacheEnabled = true;

  /** Nobody waits for the answer. */
  areVatDefinitionsAvailable(): Observable<boolean> {
    return this.getAllWithMeta({ ...QUIET_REQUEST, options: createDataGridOptions(withPagination(0)) }).pipe(
      take(1),
      map(({ meta }) => meta.item_count > 0),
    );
  }
}
