import { type Observable, map } from 'rxjs';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import type { EntityClass } from '@core/lib/nested-factory';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import type { DataGridSorter } from '@core/query/data-grid-sorter';
import type { PagedResponse } from '@core/query/paged-response';
import { type ApiId, BaseApiService, toRecords } from './base-api.service';
import { type HttpOptions, ignoreInterceptorsHeaders } from './request-options';

/**
 * A small list that hardly changes: read whole, kept for an hour, single items picked from it. It only explains what a page
 * shows, so a refusal costs its reader, never the page.
 */
export abstract class CodeListApiService<T extends { id?: unknown }> extends BaseApiService {
  abstract readonly model: EntityClass<T>;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 3_600_000;
  readonly defaultSorter?: DataGridSorter;
  readonly defaultRelations?: readonly string[];

  getAll(): Observable<T[]> {
    return this.buildUrl().pipe(
      switchMapToEnd((url) => this.get<PagedResponse>(url, this.resolveOptions())),
      toRecords((item) => this.initializeModel(item)),
    );
  }

  getSingle(id: ApiId): Observable<T | undefined> {
    return this.getAll().pipe(map((items) => items.find((item) => item.id === id)));
  }

  initializeModel(data: unknown): T {
    return new this.model(data);
  }

  resolveOptions(): HttpOptions {
    const { defaultSorter, defaultRelations } = this;
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    if (!defaultSorter && !defaultRelations?.length) return { headers };
    const options = createDataGridOptions(withRelations(defaultRelations ?? []));
    if (defaultSorter) {
      options.sorter = defaultSorter;
      withoutPagination(options);
    }
    return { params: options.parameters, headers };
  }
}
