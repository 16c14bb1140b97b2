import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { PagedMeta } from '@core/query/paged-response';

export interface DataProperty {
  value?: unknown;
  /** The text to show; without it the value itself. */
  display_value?: unknown;
}

/** A record as the query has asked for it: the properties that it named, by their keys. */
export interface DataItem {
  properties: Readonly<Record<string, DataProperty | undefined>>;
}

export class DataApiResponse extends BaseEntity {
  @Field('Array') data?: DataItem[];
  @Field('Object') errors?: Readonly<Record<string, unknown>>;
  @Field('Object') pagination?: PagedMeta;
  @Field('Object') stats?: Readonly<Record<string, unknown>>;
}
