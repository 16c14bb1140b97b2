import { Injectable } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestConfiguration } from '@core/api/request-options';
import { sortBy } from '@core/lib/sort-by';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByPosition, withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { Consent } from '../records/consent';
import { ConsentVersion } from '../records/consent-version';

/** What answering a consent needs. */
export const ANSWERABLE = withRelations(['version', 'my_statement', 'my_statement_acceptable']);

@Injectable()
export class ConsentsApiService extends ReadApiService<Consent> {
  readonly endpoint = 'consents';
  readonly model = Consent;

  /** What the acting member still has to answer. What somebody else answers for them comes last. */
  getMyUnconfirmedConsents(request: RequestConfiguration = {}): Observable<Consent[]> {
    const options = createDataGridOptions(
      ANSWERABLE,
      withFilter('my_unconfirmed', FilterOperator.EQUAL, true),
      sortByPosition,
      withoutPagination,
    );
    return this.getAll({ ...request, options }).pipe(
      map((consents) =>
        sortBy(consents).by([
          { desc: ({ my_statement_acceptable }) => !!my_statement_acceptable },
          { asc: ({ position }) => position },
        ]),
      ),
    );
  }

  getConsentVersion(consentId: number, versionId: number): Observable<ConsentVersion> {
    return this.buildUrl(`${consentId}/versions/${versionId}`).pipe(
      switchMapToEnd((url) => this.httpClient.get(url)),
      map((answer) => new ConsentVersion(answer)),
    );
  }
}
