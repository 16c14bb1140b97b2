import { getByPath } from '@core/lib/get-by-path';
import { EntityFieldParser, type FieldReader } from './entity-field-parser';
import type { FieldDescriptor, FieldTable } from './field-descriptor';

type Values = Record<string, unknown>;

/** Reads every declared field out of the server's JSON into the record. */
export type RecordReader = (record: Values, source: Values) => void;

interface FieldSource extends Pick<FieldDescriptor, 'fieldName' | 'loadFrom'> {
  read: FieldReader;
}

/** Most classes have only a few records, which a start reads sooner than it compiles their readers. */
const WORTH_COMPILING = 20;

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
  let read = readInLoop(fields);
  let records = 0;
  return (record, source) => {
    if (++records === WORTH_COMPILING) read = compile(fields) ?? read;
    read(record, source);
  };
}

function readInLoop(fields: readonly FieldSource[]): RecordReader {
  return (record, source) => {
    for (const { fieldName, loadFrom, read } of fields) {
      const value = loadFrom ? firstTruthy(source, loadFrom) : source[fieldName];
      record[fieldName] = value === null || value === undefined ? value : read(value);
    }
  };
}

/**
 * The loop above, written out field by field. Engines keep an object that is filled by a loop as a hash table, which
 * makes large records ten times slower to read. The code holds nothing but names that the classes declare.
 */
function compile(fields: readonly FieldSource[]): RecordReader | null {
  const assignments = fields.map(({ fieldName, loadFrom }, index) => {
    const name = JSON.stringify(fieldName);
    const value = loadFrom ? `firstTruthy(source, ${JSON.stringify(loadFrom)})` : `source[${name}]`;
    return `value = ${value}; record[${name}] = value === null || value === undefined ? value : read${index}(value);`;
  });
  const code = `return (record, source) => { let value; ${assignments.join('\n')} };`;
  try {
    const create = new Function('firstTruthy', ...fields.map((_, index) => `read${index}`), code);
    return create(firstTruthy, ...fields.map(({ read }) => read)) as RecordReader;
  } catch {
    // The page's security policy forbids compiled code.
    return null;
  }
}

function firstTruthy(source: unknown, paths: readonly string[]): unknown {
  for (const path of paths) {
    const value = getByPath(source, path, true);
    if (value) return value;
  }
  return undefined;
}
