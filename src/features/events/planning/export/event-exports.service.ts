import { Injectable, inject } from '@angular/core';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import type { Observable } from 'rxjs';
import { formatWireDateTime } from '@core/lib/format-wire-date';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withFilter } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import { DataViewType } from '@data-grid/views/data-view-type';
import { DataViewsExportsApiService } from '@data-grid/views/api/data-views-exports-api.service';
import type { EventsExport } from './events-export';

/** Writes events or attendances into a file. */
@Injectable()
export class EventExportsService {
  private readonly exportsApi = inject(DataViewsExportsApiService);

  /** The file's address. */
  exportEvents(wish: EventsExport): Observable<string> {
    return this.exportsApi.exportDataView({
      dataViewExportHandlersOptions: wish.dataView,
      fileType: wish.fileType ?? '',
      options: queryOf(wish),
      exportType: wish.exportHandler?.id,
    });
  }
}

/** Attendances know the team and the time of their event under names of their own. */
export function queryOf({
  dataView,
  teamIds,
  range,
}: Pick<EventsExport, 'dataView' | 'teamIds' | 'range'>): DataGridOptions {
  const prefix = dataView.dataView === DataViewType.eventAttendances ? 'event_' : '';
  const { from, to } = range;
  return createDataGridOptions(
    withFilter(`${prefix}team_id`, FilterOperator.IN, teamIds),
    from
      ? withFilter(`${prefix}range_from`, FilterOperator.GREATER_THAN_EQUAL, formatWireDateTime(startOfDay(from)))
      : noModifier,
    to ? withFilter(`${prefix}range_to`, FilterOperator.LESS_THAN_EQUAL, formatWireDateTime(endOfDay(to))) : noModifier,
  );
}
