import { getByPath } from '@core/lib/get-by-path';
import { EntityFieldParser } from './entity-field-parser';
import type { FieldTable } from './field-descriptor';

type Values = Record<string, unknown>;

/** Reads every declared field out of the server's JSON into the record. */
export type RecordReader = (record: Values, source: Values) => void;

const readers = new WeakMap<FieldTable, RecordReader>();

/** Worked out once a class: tables never change after the classes are defined. */
export function recordReaderOf(table: FieldTable): RecordReader {
  let reader = readers.get(table);
  if (!reader) {
    reader = createRecordReader(table);
    readers.set(table, reader);
  }
  return reader;
}

function createRecordReader(table: FieldTable): RecordReader {
  const fields = [...table.values()].map((descriptor) => ({
    fieldName: descriptor.fieldName,
    loadFrom: descriptor.loadFrom,
    read: EntityFieldParser.reader(descriptor),
  }));
  return (record, source) => {
    for (const { fieldName, loadFrom, read } of fields) {
      const value = loadFrom ? firstTruthy(source, loadFrom) : source[fieldName];
      record[fieldName] = value === null || value === undefined ? value : read(value);
    }
  };
}

function firstTruthy(source: unknown, paths: readonly string[]): unknown {
  for (const path of paths) {
    const value = getByPath(source, path, true);
    if (value) return value;
  }
  return undefined;
}
