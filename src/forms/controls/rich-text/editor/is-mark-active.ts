import type { MarkType } from 'prosemirror-model';
import type { EditorState } from 'prosemirror-state';

/** Whether the selected text has the mark, at least in a part; without a selection, whether the next typed text will. */
export function isMarkActive({ doc, selection, storedMarks }: EditorState, type: MarkType): boolean {
  const { empty, from, to, $from } = selection;
  return empty ? !!type.isInSet(storedMarks ?? $from.marks()) : doc.rangeHasMark(from, to, type);
}
