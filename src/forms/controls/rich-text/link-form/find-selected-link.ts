import type { EditorState } from 'prosemirror-state';
import { isMarkActive } from '../editor/is-mark-active';

export interface SelectedLink {
  from: number;
  to: number;
  text: string;
  href: string;
  target: string | null;
}

/** The first link that the selection touches. */
export function findSelectedLink(state: EditorState): SelectedLink | null {
  const { doc, schema, selection } = state;
  const { link } = schema.marks;
  if (!isMarkActive(state, link)) return null;
  let found: SelectedLink | null = null;
  doc.nodesBetween(selection.from, selection.to, ({ marks, nodeSize, text = '' }, position) => {
    const mark = link.isInSet(marks);
    if (!mark || found) return;
    const { href, target } = mark.attrs as Pick<SelectedLink, 'href' | 'target'>;
    found = { from: position, to: position + nodeSize, text, href, target };
  });
  return found;
}
