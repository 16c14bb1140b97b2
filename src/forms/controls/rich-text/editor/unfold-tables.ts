/** The editor has no tables, and would run their cells together: each row becomes a line, with blanks between its cells. */
export function unfoldTables(body: HTMLElement): void {
  // The innermost first: mails are laid out with tables within tables.
  for (const table of [...body.querySelectorAll('table')].reverse()) {
    const lines = [...table.rows].map((row) => toLine(row, [...row.cells]));
    table.replaceWith(...(table.caption?.childNodes ?? []), ...lines);
  }
}

/** For HTML that is only on its way to the editor. */
export function unfoldTablesIn(html: string): string {
  if (!/<table/i.test(html)) return html;
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  unfoldTables(body);
  return body.innerHTML;
}

/** It stays in the document of its cells, where no picture in them is loaded. */
function toLine({ ownerDocument }: Element, cells: readonly Element[]): HTMLElement {
  const line = ownerDocument.createElement('div');
  line.append(...cells.flatMap((cell, index) => [...(index ? [' '] : []), ...contentOf(cell)]));
  return line;
}

/** Word processors write a paragraph into each cell. It would begin a line of its own. */
function contentOf(cell: Element): readonly ChildNode[] {
  const [block] = cell.children;
  const isWholeCell = block?.matches('p, div') && block.textContent.trim() === cell.textContent.trim();
  return isWholeCell ? contentOf(block) : [...cell.childNodes];
}
