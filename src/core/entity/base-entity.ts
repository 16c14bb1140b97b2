import { EntityFieldTransformer } from './entity-field-transformer';
import { EntityTransformFormat, type FieldTable } from './field-descriptor';
import { RecordReader } from './record-reader';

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
    readerOf(this.constructor as typeof BaseEntity).read(this as SerializedEntity, data as SerializedEntity);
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

const readers = new WeakMap<typeof BaseEntity, RecordReader>();

/** Worked out once a class: tables never change after the classes are defined. */
function readerOf(recordClass: typeof BaseEntity): RecordReader {
  let reader = readers.get(recordClass);
  if (!reader) {
    const pattern = Reflect.construct(BaseEntity, [], recordClass) as object;
    reader = new RecordReader(recordClass.fieldsMap ?? new Map(), pattern);
    readers.set(recordClass, reader);
  }
  return reader;
}
