import { BaseEntity } from './base-entity';

/**
 * A new record with some fields changed; absent ones stay, null overwrites. Templates see only new records. What the record
 * nests is shared, not read again.
 */
export function changeRecord<T extends BaseEntity>(record: T, changes: Partial<T>): T {
  // Built like any other record of its class, and as quick to read.
  const changed = Object.assign(Reflect.construct(BaseEntity, [], record.constructor) as T, record);
  for (const [field, value] of Object.entries(changes)) {
    if (value !== undefined) changed[field as keyof T] = value as T[keyof T];
  }
  return changed;
}
