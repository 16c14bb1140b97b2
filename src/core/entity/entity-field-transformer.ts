import { formatWireDate, formatWireDateTime } from '@core/lib/format-wire-date';
import { castToBoolean } from '@core/lib/cast-to-boolean';
import { castToNumber } from '@core/lib/cast-to-number';
import { castToString } from '@core/lib/cast-to-string';
import { isValidDate } from '@core/lib/is-valid-date';
import type { EntityTransformFormat, FieldDescriptor, FieldFormat, PrimitiveType } from './field-descriptor';

interface Transformable {
  transform(format: EntityTransformFormat): unknown;
}

const PRIMITIVE_WRITERS: Record<PrimitiveType, (value: unknown) => unknown> = {
  Boolean: castToBoolean,
  String: castToString,
  Number: castToNumber,
};

/** Writes a field's value as the gateway reads it; `undefined` leaves the field out of the body. */
export class EntityFieldTransformer {
  static transformField(format: EntityTransformFormat, descriptor: FieldDescriptor, value: unknown): unknown {
    const { makeDefault } = descriptor[format] as FieldFormat;
    if (value === null || value === undefined) return makeDefault ? makeDefault() : value;
    return EntityFieldTransformer.transformValue(format, descriptor, value) ?? makeDefault?.();
  }

  static transformValue(format: EntityTransformFormat, descriptor: FieldDescriptor, value: unknown): unknown {
    switch (descriptor.type) {
      case 'String':
      case 'Number':
      case 'Boolean':
        return PRIMITIVE_WRITERS[descriptor.type](value);
      case 'Array':
        return Array.isArray(value) ? value : null;
      case 'Date':
        return isValidDate(value) ? formatWireDate(value) : null;
      case 'DateTime':
        return isValidDate(value) ? formatWireDateTime(value) : null;
      case 'Union': {
        const member = descriptor.allowedUnionTypes?.find((name) => typeof value === name.toLowerCase());
        return member ? PRIMITIVE_WRITERS[member](value) : null;
      }
      case 'Nested':
        return transformNested(format, value);
      case 'NestedArray':
        return Array.isArray(value) ? value.map((item) => transformNested(format, item)) : null;
      default:
        return value;
    }
  }
}

function transformNested(format: EntityTransformFormat, value: unknown): unknown {
  const isRecord = typeof (value as Transformable | null)?.transform === 'function';
  return (isRecord ? (value as Transformable).transform(format) : null) ?? null;
}
