import type { Observable } from 'rxjs';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedMeta } from '@core/query/paged-response';

export interface DataViewPage<Row> {
  /** As the gateway has sent it. */
  meta?: Partial<PagedMeta>;
  data: Row[];
}

/** Loads a page of rows with the visible columns, and with those that the page needs in any case. */
export type DataViewDataLoader<Row> = (
  options?: DataGridOptions,
  alwaysLoadedProperties?: readonly string[],
) => Observable<DataViewPage<Row>>;
