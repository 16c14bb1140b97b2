import type { EditorView } from 'prosemirror-view';

/** An empty text may still have lines. */
export function editorTextLength({ state: { doc } }: EditorView): number {
  return doc.textBetween(0, doc.content.size, ' ', () => '').length;
}
