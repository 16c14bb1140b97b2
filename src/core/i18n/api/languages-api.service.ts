import { Injectable } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { Language } from '../records/language';

/** One language of a value that is kept in several. */
export interface MultilingualReplicationDefinition {
  replicationId: string;
  name: string;
  shortName: string;
}

@Injectable()
export class LanguagesApiService extends ReadApiService<Language> {
  readonly endpoint = 'languages';
  readonly model = Language;
  override readonly cacheEnabled = true;

  /** The languages in which the club may keep its texts. */
  getMultilingualReplicationDefinitions(): Observable<MultilingualReplicationDefinition[]> {
    const allowed = createDataGridOptions(withFilter('is_allowed', FilterOperator.EQUAL, true), withoutPagination);
    // Whoever shows a field in several languages says itself that they are missing.
    return this.getAll({ ...QUIET_REQUEST, options: allowed }).pipe(
      map((languages) =>
        languages.map(({ id, name, alpha2 }) => ({ replicationId: id, name: name ?? id, shortName: alpha2 ?? id })),
      ),
    );
  }
}
