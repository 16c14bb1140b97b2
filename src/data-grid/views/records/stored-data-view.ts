import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import type { DataViewJson } from '@core/query/data-grid-options';
import type { QueryParameters } from '@core/query/data-grid-paginator';

/** How a user has left a grid. */
export interface StoredViewData {
  /** The paginator as it travels. */
  paginatorData?: QueryParameters | null;
  fulltextSearch?: string | null;
  /** Columns, filters and sorting that nobody has saved. They go before those of the chosen view. */
  localViewData?: DataViewJson | null;
  /** The chosen saved view. */
  remoteViewId?: number | null;
  /** The part of the address that stands for the chosen figure above the grid. */
  fragment?: string | null;
}

/** The state of one grid, for one user acting for one member. */
export class StoredDataView extends BaseEntity {
  @FieldInCreateFormat() @Field('Number') userId?: number;
  @FieldInCreateFormat() @Field('Number') memberId?: number;
  @FieldInCreateFormat() @Field('String') dataViewType!: string;
  @FieldInCreateFormat() @Field('Object') data!: StoredViewData;
}
