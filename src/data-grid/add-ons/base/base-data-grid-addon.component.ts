import { Component, EventEmitter, Output, signal } from '@angular/core';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';

/**
 * Base of everything that extends a grid. An add-on works on the grid's own query: it changes that object and emits it;
 * the grid tells its owner and writes the query into all add-ons again.
 *
 * An add-on with a configuration offers a static `withConfiguration`, which gives the entry for the grid's lists.
 */
@Component({ selector: 'qor-data-grid-addon', template: '' })
export abstract class BaseDataGridAddonComponent<Configuration = unknown> {
  /** The query written last. The object stays the same while its content changes, so every write counts as new. */
  readonly options = signal<DataGridOptions | undefined>(undefined, { equal: () => false });

  @Output() readonly optionsChange = new EventEmitter<DataGridOptions>();
  @Output() readonly dataGridAddonVisibility = new EventEmitter<boolean>();

  acceptConfiguration(_configuration: Configuration): void {
    return;
  }

  /** Columns that the add-on puts before those of the grid. */
  provideAdditionalHeadCells(): TableHeadCell[] {
    return [];
  }

  writeOptions(options: DataGridOptions): void {
    this.options.set(options);
  }

  emitOptionsChanges(): void {
    this.optionsChange.emit(this.options());
  }

  /** Takes the add-on's place out of the tool bar while it has nothing to offer. */
  setDataGridAddonVisibility(isVisible: boolean): void {
    this.dataGridAddonVisibility.emit(isVisible);
  }
}
