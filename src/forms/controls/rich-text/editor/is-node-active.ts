import type { Schema } from 'prosemirror-model';
import type { EditorState } from 'prosemirror-state';

/** Whether the selection lies in nodes of a kind, all of it. */
export function isNodeActive({ doc, selection }: EditorState, schema: Schema, name: string): boolean {
  const { from, to } = selection;
  const overlaps: number[] = [];
  doc.nodesBetween(from, to, (node, position) => {
    if (node.type !== schema.nodes[name]) return;
    overlaps.push(Math.min(to, position + node.nodeSize) - Math.max(from, position));
  });
  return !!overlaps.length && overlaps.reduce((sum, overlap) => sum + overlap) >= to - from;
}
