import { Directive, TemplateRef, inject, input } from '@angular/core';

/** The row that a table hands to its templates. */
export interface TableRowContext<R> {
  $implicit: R;
}

@Directive()
abstract class TableTemplateDirective<R> {
  readonly template = inject<TemplateRef<TableRowContext<R>>>(TemplateRef);
  /** Tells the compiler what a row is; commonly a marker without content. */
  readonly typeDef = input<R>();
}

/** Marks the template that draws a row's cells: one `td` for each column. */
@Directive({ selector: '[qorTableBody]' })
export class TableBodyDirective<R> extends TableTemplateDirective<R> {
  static ngTemplateContextGuard<R>(_: TableBodyDirective<R>, _context: unknown): _context is TableRowContext<R> {
    return true;
  }
}

/** Marks the template of one column's cell, which the column names as its `cellDirective`. */
@Directive({ selector: '[qorTableCell]', exportAs: 'qorTableCell' })
export class TableCellDirective<R = unknown> extends TableTemplateDirective<R> {
  readonly qorTableCell = input<string>();

  get id(): string | undefined {
    return this.qorTableCell();
  }

  static ngTemplateContextGuard<R>(_: TableCellDirective<R>, _context: unknown): _context is TableRowContext<R> {
    return true;
  }
}

/** Marks the template of what an expanded row shows. */
@Directive({ selector: '[qorTableExpandedRow]' })
export class TableExpandedRowDirective<R> extends TableTemplateDirective<R> {
  static ngTemplateContextGuard<R>(_: TableExpandedRowDirective<R>, _context: unknown): _context is TableRowContext<R> {
    return true;
  }
}
