import { EntityFieldTransformer } from './entity-field-transformer';
import { EntityTransformFormat, type FieldTable } from './field-descriptor';
import { recordReaderOf } from './record-reader';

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
    const { fieldsMap } = this.constructor as typeof BaseEntity;
    if (fieldsMap) recordReaderOf(fieldsMap)(this as Record<string, unknown>, data as Record<string, unknown>);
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
