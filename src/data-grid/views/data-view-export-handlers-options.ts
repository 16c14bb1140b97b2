import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import type { DataViewType } from './data-view-type';

/** What is to be exported. */
export interface DataViewExportHandlersOptions {
  dataView: `${DataViewType}`;
  /** One record of the view, such as an event, whose own export is wanted. */
  modelId?: number;
  /** Change the query before it is exported. */
  additionalQueryModifiers?: readonly DataGridModifier[];
}
