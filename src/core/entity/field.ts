import { ENTITY_MARKER, type EntitySpec } from '@core/lib/nested-factory';
import {
  EntityTransformFormat,
  type FieldDescriptor,
  type FieldTable,
  PRIMITIVE_TYPES,
  type PlainFieldType,
  type PrimitiveType,
} from './field-descriptor';

/**
 * A type's name, several primitive names for a union, a record class (or a function returning one that is declared
 * later) for a nested record, or a list with that one class for a list of records.
 */
export type FieldTypeSpec = PlainFieldType | readonly PrimitiveType[] | EntitySpec | readonly [EntitySpec];

/** Declares a field of a record: how the gateway's value is read and written. */
export function Field(typeSpec: FieldTypeSpec, options: Pick<FieldDescriptor, 'loadFrom'> = {}): PropertyDecorator {
  return describeField({ ...describeType(typeSpec), ...options });
}

/**
 * The field is sent on create; an empty value is replaced by the default, when there is one. A function makes it when it
 * is needed.
 */
export function FieldInCreateFormat(...defaultValue: [unknown?]): PropertyDecorator {
  const [value] = defaultValue;
  const makeDefault = typeof value === 'function' ? (value as () => unknown) : () => value;
  const format = defaultValue.length ? { enabled: true as const, makeDefault } : { enabled: true as const };
  return describeField({ [EntityTransformFormat.create]: format });
}

/** The field is sent on update. */
export function FieldInUpdateFormat(): PropertyDecorator {
  return describeField({ [EntityTransformFormat.update]: { enabled: true } });
}

type DescribedType = Pick<FieldDescriptor, 'type' | 'allowedUnionTypes' | 'typeFactory'>;

function describeType(spec: FieldTypeSpec): DescribedType {
  if (typeof spec === 'string') return { type: spec };
  if (typeof spec === 'function') return { type: 'Nested', typeFactory: spec };
  const [first] = spec;
  if (typeof first === 'function') return { type: 'NestedArray', typeFactory: first };
  const allowedUnionTypes = spec as readonly PrimitiveType[];
  const unsupported = allowedUnionTypes.find((member) => !PRIMITIVE_TYPES.includes(member));
  if (unsupported) throw new Error(`Using unsupported union type "${unsupported}"`);
  return { type: 'Union', allowedUnionTypes };
}

function describeField(entries: Partial<FieldDescriptor>): PropertyDecorator {
  return (prototype, key) => {
    const fieldName = String(key);
    const table = ownTable(prototype.constructor as { fieldsMap?: FieldTable });
    const unknown: FieldDescriptor = { fieldName, type: 'Object' };
    // Runs for each field of each record before the first page: builds turn a spread into a loop, which takes longer.
    table.set(fieldName, Object.assign(unknown, table.get(fieldName), entries));
  };
}

/** A derived class starts from a copy of its base's table. */
function ownTable(entityClass: { fieldsMap?: FieldTable }): FieldTable {
  if (!(ENTITY_MARKER in entityClass)) throw new Error('Only records built on BaseEntity declare fields.');
  if (!Object.hasOwn(entityClass, 'fieldsMap')) entityClass.fieldsMap = new Map(entityClass.fieldsMap);
  return entityClass.fieldsMap as FieldTable;
}
