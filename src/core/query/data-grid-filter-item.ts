import { FilterNullValue, FilterOperator } from './filter-operator';

/** A filter as it travels and as saved views keep it. */
export interface FilterItemJson {
  f: readonly string[];
  o: FilterOperator;
  v: unknown;
}

export class DataGridFilterItem {
  constructor(
    readonly fields: readonly string[],
    readonly operator: FilterOperator,
    readonly value: unknown,
    readonly considerAsDefault = false,
  ) {}

  get inJSON(): FilterItemJson {
    return { f: this.fields, o: this.operator, v: this.wireValue };
  }

  hasSameFields(fields: readonly string[]): boolean {
    return this.fields.length === fields.length && this.fields.every((field, index) => field === fields[index]);
  }

  private get wireValue(): unknown {
    if (this.value === FilterNullValue.null) return null;
    return this.operator === FilterOperator.IN && Array.isArray(this.value) ? [...new Set(this.value)] : this.value;
  }
}
