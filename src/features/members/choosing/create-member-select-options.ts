import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';

/** What choosing a member needs to know, in the order of the first names. */
export const createMemberSelectOptions = (): DataGridOptions =>
  createDataGridOptions(
    withSort('first_name,last_name', 'ascend'),
    withOnlyColumns([
      'id',
      'last_name',
      'first_name',
      'middle_name',
      'contact_email',
      'deleted_at',
      'position_id',
      'age',
      'birthdate',
    ]),
  );
