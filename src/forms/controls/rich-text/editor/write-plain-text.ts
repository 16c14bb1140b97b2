import type { Node as EditorNode } from 'prosemirror-model';

/** A line for each block, and for each line in it. */
export function writePlainText(document: EditorNode): string {
  return document.textBetween(0, document.content.size, '\n', ({ type }) => (type.name === 'hard_break' ? '\n' : ''));
}
