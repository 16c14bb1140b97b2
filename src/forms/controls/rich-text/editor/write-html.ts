import { DOMSerializer, type Node as EditorNode } from 'prosemirror-model';

export function writeHtml({ type, content }: EditorNode): string {
  const container = document.createElement('div');
  container.append(DOMSerializer.fromSchema(type.schema).serializeFragment(content));
  return container.innerHTML;
}
