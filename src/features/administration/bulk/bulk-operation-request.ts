import type { BaseEntity } from '@core/entity/base-entity';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import type { MemberBulkOperation } from './member-bulk-operation';

/** One change for many records: those with the ids, or those that a filter lets through. */
export abstract class BulkOperationRequest<Data = unknown> {
  abstract readonly operation: MemberBulkOperation;

  /** A copy: what becomes of the caller's filter later is no affair of the request. */
  readonly filter: DataGridFilter | null;
  /** None when it was built from a filter. */
  readonly ids: readonly number[];

  constructor(
    idsOrFilter: readonly number[] | DataGridFilter | null,
    readonly data: Data,
    readonly deletedType?: unknown,
  ) {
    this.ids = idsOrFilter instanceof DataGridFilter ? [] : (idsOrFilter ?? []);
    if (idsOrFilter instanceof DataGridFilter) this.filter = idsOrFilter.clone();
    else this.filter = idsOrFilter && DataGridFilter.create([['id'], FilterOperator.IN, idsOrFilter]);
  }

  get inCreateFormat(): object {
    const { operation, filter, deletedType } = this;
    return {
      operation,
      filters: filter?.getInJSON() ?? [],
      data: this.formatData(),
      ...(deletedType === undefined ? {} : { deleted: deletedType }),
    };
  }

  protected formatData(): unknown {
    return this.data;
  }
}

/** Sends only the fields of the record that hold a value. */
export abstract class RecordBulkOperationRequest<R extends BaseEntity = BaseEntity> extends BulkOperationRequest<R> {
  protected override formatData(): unknown {
    return this.data.inUpdateFormat;
  }
}
