import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { FilterItemJson } from '@core/query/data-grid-filter-item';

/** A view of a grid that somebody has saved: its columns, filters and sorting. */
export class DataView extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name!: string;
  /** The kind of grid that it belongs to; for grids that the gateway describes, the name of their schema. */
  @FieldInCreateFormat() @Field('String') type!: string;
  /** The visible columns in their order. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Array') properties!: string[];
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Array') filters!: FilterItemJson[];
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Array') sorts!: string[];
  @Field('DateTime') created_at?: Date;
  @Field('DateTime') updated_at?: Date;
}
