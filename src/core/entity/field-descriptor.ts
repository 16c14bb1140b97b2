import type { EntitySpec } from '@core/lib/nested-factory';

export const PRIMITIVE_TYPES = ['Boolean', 'String', 'Number'] as const;
export type PrimitiveType = (typeof PRIMITIVE_TYPES)[number];
export type PlainFieldType = PrimitiveType | 'Array' | 'Object' | 'Date' | 'DateTime';

export enum EntityTransformFormat {
  create = 'createFormat',
  update = 'updateFormat',
}

/** Present on a field that is sent; `makeDefault` only when a default was declared. */
export interface FieldFormat {
  enabled: true;
  makeDefault?: () => unknown;
}

export interface FieldDescriptor {
  fieldName: string;
  type: PlainFieldType | 'Union' | 'Nested' | 'NestedArray';
  allowedUnionTypes?: readonly PrimitiveType[];
  typeFactory?: EntitySpec;
  /** Dotted paths in the server's JSON, in order of preference. */
  loadFrom?: readonly string[];
  createFormat?: FieldFormat;
  updateFormat?: FieldFormat;
}

/** By field name, in the order of declaration. */
export type FieldTable = Map<string, FieldDescriptor>;
