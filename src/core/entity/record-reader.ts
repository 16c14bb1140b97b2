import { getByPath } from '@core/lib/get-by-path';
import { EntityFieldParser } from './entity-field-parser';
import type { FieldTable } from './field-descriptor';

type Values = Record<string, unknown>;

/** Reads the declared fields of a class out of the server's JSON. */
export class RecordReader {
  private readonly fields;

  /**
   * @param pattern A record of the class without any fields. It gets them all and is kept: engines turn a record with more
   *   than a dozen fields set by name into a slow table, unless they know another one with the same fields in this order.
   */
  constructor(
    table: FieldTable,
    readonly pattern: object,
  ) {
    this.fields = [...table.values()].map((descriptor) => ({
      fieldName: descriptor.fieldName,
      loadFrom: descriptor.loadFrom,
      read: EntityFieldParser.reader(descriptor),
    }));
    for (const name of table.keys()) {
      Object.defineProperty(pattern, name, { value: undefined, writable: true, enumerable: true, configurable: true });
    }
  }

  read(record: Values, source: Values): void {
    for (const { fieldName, loadFrom, read } of this.fields) {
      const value = loadFrom ? firstTruthy(source, loadFrom) : source[fieldName];
      record[fieldName] = value === null || value === undefined ? value : read(value);
    }
  }
}

function firstTruthy(source: unknown, paths: readonly string[]): unknown {
  for (const path of paths) {
    const value = getByPath(source, path, true);
    if (value) return value;
  }
  return undefined;
}
