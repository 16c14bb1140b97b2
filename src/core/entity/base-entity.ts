import { getByPath } from '@core/lib/get-by-path';
import { EntityFieldParser, type FieldReader } from './entity-field-parser';
import { EntityFieldTransformer } from './entity-field-transformer';
import { EntityTransformFormat, type FieldDescriptor, type FieldTable } from './field-descriptor';

export type SerializedEntity = Record<string, unknown>;

/**
 * Base of every record that comes from the gateway or goes there. A record declares its fields once; building it reads
 * the declared fields out of the server's JSON, and the two formats write the bodies of create and update requests.
 */
export abstract class BaseEntity {
  static readonly isEntityClass = true;
  static fieldsMap?: FieldTable;

  constructor(data?: unknown) {
    this.fillWithData(data);
  }

  get inCreateFormat(): SerializedEntity | undefined {
    return this.transform(EntityTransformFormat.create) as SerializedEntity | undefined;
  }

  get inUpdateFormat(): SerializedEntity | undefined {
    return this.transform(EntityTransformFormat.update) as SerializedEntity | undefined;
  }

  fillWithData(data: unknown): void {
    if (!data) return;
    const target = this as Record<string, unknown>;
    const source = data as Record<string, unknown>;
    for (const { fieldName, read, loadFrom } of sourcesOf(this.constructor as typeof BaseEntity)) {
      const value = loadFrom ? firstTruthy(source, loadFrom) : source[fieldName];
      target[fieldName] = value === null || value === undefined ? value : read(value);
    }
  }

  /** The fields marked for the format, in the order of their declaration. A value model may give a bare value instead. */
  transform(format: EntityTransformFormat): unknown {
    const fields = (this.constructor as typeof BaseEntity).fieldsMap;
    if (!fields) return undefined;
    const body: SerializedEntity = {};
    for (const descriptor of fields.values()) {
      if (!descriptor[format]) continue;
      const value = (this as Record<string, unknown>)[descriptor.fieldName];
      const written = EntityFieldTransformer.transformField(format, descriptor, value);
      if (written !== undefined) body[descriptor.fieldName] = written;
    }
    return body;
  }
}

interface FieldSource extends Pick<FieldDescriptor, 'fieldName' | 'loadFrom'> {
  read: FieldReader;
}

const sources = new WeakMap<FieldTable, readonly FieldSource[]>();

/** How a class reads its fields, worked out once: tables never change after the classes are defined. */
function sourcesOf({ fieldsMap }: typeof BaseEntity): readonly FieldSource[] {
  if (!fieldsMap) return [];
  let known = sources.get(fieldsMap);
  if (!known) {
    known = [...fieldsMap.values()].map((descriptor) => ({
      fieldName: descriptor.fieldName,
      loadFrom: descriptor.loadFrom,
      read: EntityFieldParser.reader(descriptor),
    }));
    sources.set(fieldsMap, known);
  }
  return known;
}

function firstTruthy(source: unknown, paths: readonly string[]): unknown {
  for (const path of paths) {
    const value = getByPath(source, path, true);
    if (value) return value;
  }
  return undefined;
}
