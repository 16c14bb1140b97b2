import { computed, signal } from '@angular/core';
import type { NumberRange } from '@core/values/number-range';

/** How many items a sub-form has, as their remove buttons report, and how many it may have. */
export class DynamicFormsDynamicArrayOptions {
  private readonly limit = signal<NumberRange | null | undefined>(null);
  /** The ids of the buttons whose items are there; none before the first report. */
  private readonly keptItems = signal<ReadonlySet<string> | undefined>(undefined);

  readonly nonRemovedItemsCount = computed(() => this.keptItems()?.size);
  /** Both are undefined as long as nobody counts: the items of some sub-forms can't be removed. */
  readonly canRemove = computed(() => {
    const [count, minimum] = [this.nonRemovedItemsCount(), this.limit()?.from ?? Number.NEGATIVE_INFINITY];
    return count === undefined ? undefined : count > minimum;
  });
  readonly canAdd = computed(() => {
    const [count, maximum] = [this.nonRemovedItemsCount(), this.limit()?.to ?? Number.POSITIVE_INFINITY];
    return count === undefined ? undefined : count < maximum;
  });

  setItemsRangeLimit(limit: NumberRange | null | undefined): void {
    this.limit.set(limit);
  }

  toggleRemoveControlState(controlId: string, isRemoved: boolean): void {
    this.keptItems.update((known) => {
      const kept = new Set(known);
      if (isRemoved) kept.delete(controlId);
      else kept.add(controlId);
      return kept;
    });
  }
}
