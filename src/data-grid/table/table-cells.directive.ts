import { DestroyRef, Directive, ElementRef, effect, inject, input } from '@angular/core';
import type { TableColumn } from './table-column';

/**
 * Tells the cells of all rows which column they belong to. The pages draw the cells, so a row is told anew whenever one
 * comes or goes: those behind it stand in another column then.
 */
@Directive({ selector: '[qorTableCells]' })
export class TableCellsDirective {
  readonly qorTableCells = input<readonly TableColumn[]>([]);

  private readonly body = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    effect(() => this.describe([this.body]));
    const observer = new MutationObserver((records) =>
      this.describe(
        new Set(
          records.flatMap(({ addedNodes, target }) =>
            target instanceof HTMLTableRowElement ? [target] : [...addedNodes],
          ),
        ),
      ),
    );
    observer.observe(this.body, { childList: true, subtree: true });
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  private describe(nodes: Iterable<Node>): void {
    const columns = this.qorTableCells();
    for (const node of nodes) {
      if (!(node instanceof HTMLElement)) continue;
      for (const cell of node.querySelectorAll('td')) {
        const column: TableColumn = columns[cell.cellIndex] ?? { label: '', role: 'value' };
        cell.setAttribute('role', 'cell');
        cell.dataset['column'] = column.role;
        cell.dataset['label'] = column.label;
        cell.dataset['noWrap'] = String(!!column.cell?.isNoWrap);
      }
    }
  }
}
