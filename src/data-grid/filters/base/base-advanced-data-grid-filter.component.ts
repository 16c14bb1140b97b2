import { ChangeDetectorRef, Component, DestroyRef, EventEmitter, Input, Output, inject } from '@angular/core';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DataGridFilter } from '@core/query/data-grid-filter';
import type { FilterOperator } from '@core/query/filter-operator';

/**
 * Base of the filters that a grid offers: each edits one field of the grid's filter, or a few that belong together. It
 * works on a copy and tells every change; the dialog around it reads the entries of `relatedFilters` from the copy.
 */
@Component({ selector: 'qor-base-advanced-data-grid-filter', template: '' })
export abstract class BaseAdvancedDataGridFilterComponent {
  /** The lists of fields whose entries belong to the filter. */
  static readonly relatedFilters: readonly (readonly string[])[] = [];

  private copy = new DataGridFilter();

  protected readonly destroyRef = inject(DestroyRef);
  protected readonly changeDetector = inject(ChangeDetectorRef);

  /** The fields that the filter edits; as a rule the first of the related ones. */
  abstract readonly columnsName: readonly string[];
  /** Whether the filter has read its state. */
  filterHadSet = false;

  @Output() readonly filterChange = new EventEmitter<DataGridFilter>();

  @Input() get filter(): DataGridFilter {
    return this.copy;
  }
  set filter(filter: DataGridFilter | null | undefined) {
    if (!filter) return;
    this.copy = DataGridFilter.createFromBase64(filter.toBase64);
    this.initFilter();
  }

  initFilter(): void {
    if (this.filterHadSet) return;
    // What a filter writes at the beginning is no change by the user.
    this.filterSet();
    const { filterChanged } = this.copy;
    filterChanged
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe(() => this.filterChange.emit(this.copy));
    this.filterHadSet = true;
  }

  /** Reads the state of the controls from the filter. */
  protected filterSet(): void {
    return;
  }

  detectChanges(): void {
    if (!this.destroyRef.destroyed) this.changeDetector.detectChanges();
  }

  protected valueOf(operator: FilterOperator): unknown {
    return this.filter.findAllFiltersByColumns(this.columnsName).find((item) => item.operator === operator)?.value;
  }

  /** Puts these entries in place of all that the edited fields have. */
  protected replaceEntries(...entries: readonly (readonly [operator: FilterOperator, value: unknown])[]): void {
    this.filter.removeFilter(this.columnsName);
    for (const [operator, value] of entries) this.filter.resolveFilter(this.columnsName, operator, value);
  }
}
