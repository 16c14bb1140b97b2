import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { DataGridFilter } from '@core/query/data-grid-filter';
import type { FilterItemJson } from '@core/query/data-grid-filter-item';
import { DataViewExportFormat } from '@data-grid/views/data-view-export-format';

export interface AttendancesExport {
  type: string;
  format: { type: DataViewExportFormat };
  parameters: { filters: readonly FilterItemJson[] };
}

@Injectable()
export class EventAttendancesExportsApiService extends BaseApiService {
  readonly endpoint = 'management/exports/event-attendances';

  exportAttendeesAttendance(
    type: string,
    filter: DataGridFilter,
    format = DataViewExportFormat.xlsx,
  ): Observable<string> {
    return this.exportData({ type, format: { type: format }, parameters: { filters: filter.getInJSON() } });
  }

  /** The address of the prepared file. */
  exportData(body: AttendancesExport): Observable<string> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<{ url: string }>(url, body)),
      map(({ url }) => url),
    );
  }
}
