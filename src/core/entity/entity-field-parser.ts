import { castToArray } from '@core/lib/cast-to-array';
import { castToBoolean } from '@core/lib/cast-to-boolean';
import { castToDate } from '@core/lib/cast-to-date';
import { castToNumber } from '@core/lib/cast-to-number';
import { castToString } from '@core/lib/cast-to-string';
import { nestedFactory } from '@core/lib/nested-factory';
import { nestedListFactory } from '@core/lib/nested-list-factory';
import type { FieldDescriptor, PrimitiveType } from './field-descriptor';

export type FieldReader = (value: unknown) => unknown;

const PRIMITIVE_READERS: Record<PrimitiveType, FieldReader> = {
  Boolean: castToBoolean,
  String: castToString,
  Number: castToNumber,
};

const READERS: Partial<Record<FieldDescriptor['type'], FieldReader>> = {
  ...PRIMITIVE_READERS,
  Array: castToArray,
  Date: castToDate,
  DateTime: castToDate,
};

/** Reads a value of the gateway's JSON as the type that its field declares. */
export class EntityFieldParser {
  static parse(descriptor: FieldDescriptor, value: unknown): unknown {
    return value === null || value === undefined ? value : EntityFieldParser.reader(descriptor)(value);
  }

  /** The reader of a field's values other than null and absent ones. */
  static reader({ type, allowedUnionTypes, typeFactory }: FieldDescriptor): FieldReader {
    if (type === 'Union') return unionReader(allowedUnionTypes ?? []);
    if (type === 'Nested' && typeFactory) return nestedFactory(typeFactory);
    if (type === 'NestedArray' && typeFactory) return nestedListFactory(typeFactory);
    return READERS[type] ?? ((value) => value);
  }
}

/** The first member of the value's own kind reads it, else the first member. */
function unionReader(members: readonly PrimitiveType[]): FieldReader {
  return (value) => {
    const member = members.find((name) => typeof value === name.toLowerCase()) ?? members[0];
    return PRIMITIVE_READERS[member](value);
  };
}
