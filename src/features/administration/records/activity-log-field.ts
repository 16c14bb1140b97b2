import { nameTable } from '@core/lib/name-table';

/** What lists of log entries can be filtered and sorted by. */
export const ActivityLogField = nameTable(
  'id',
  'user_id',
  'object_type',
  'model_id',
  'type',
  'label',
  'title',
  'meta',
  'created_at',
);

export const ActivityLogRelation = nameTable('user');
