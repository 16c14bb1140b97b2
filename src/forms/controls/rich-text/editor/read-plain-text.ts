import type { Node as EditorNode, Schema } from 'prosemirror-model';

/** One paragraph, in which every character of the text has its place. */
export function readPlainText(schema: Schema, content: string | null | undefined): EditorNode {
  const { doc, hard_break, paragraph } = schema.nodes;
  const lines = (content ?? '').split(/\r\n?|\n/);
  const inline = lines.flatMap((line, index) => [
    ...(index ? [hard_break.create()] : []),
    ...(line ? [schema.text(line)] : []),
  ]);
  return doc.create(null, paragraph.create(null, inline));
}
