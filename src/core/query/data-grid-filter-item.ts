import { FilterNullValue, FilterOperator } from './filter-operator';

/** A filter as it travels and as saved views keep it. */
export interface FilterItemJson {
  f: readonly string[];
  /** A few entries have none: the gateway knows them by their field. */
  o?: FilterOperator;
  v: unknown;
}

export class DataGridFilterItem {
  constructor(
    readonly fields: readonly string[],
    readonly operator: FilterOperator | undefined,
    readonly value: unknown,
    readonly considerAsDefault = false,
  ) {}

  get inJSON(): FilterItemJson {
    const { fields: f, operator: o, wireValue: v } = this;
    return o ? { f, o, v } : { f, v };
  }

  hasSameFields(fields: readonly string[]): boolean {
    return this.fields.length === fields.length && this.fields.every((field, index) => field === fields[index]);
  }

  private get wireValue(): unknown {
    if (this.value === FilterNullValue.null) return null;
    return this.operator === FilterOperator.IN && Array.isArray(this.value) ? [...new Set(this.value)] : this.value;
  }
}
