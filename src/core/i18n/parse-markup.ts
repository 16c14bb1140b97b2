export interface MarkupElement {
  tag: 'b' | 'i' | 'link';
  /** The translation parameter that holds a link's target. */
  target?: string;
  children: MarkupNode[];
}

export type MarkupNode = string | MarkupElement;

const TAG = /\[(?:(?<close>\/)(?<closed>b|i|link)|(?<opened>[bi])|link:(?<target>[\w.]+))\]/y;

interface OpenElement extends MarkupElement {
  /** The opening tag as it was written. */
  source: string;
}

/**
 * Reads the markup of a text: [b]bold[/b], [i]italic[/i] and [link:name]a link[/link]. What stands in braces belongs to
 * the message format and is left alone, and so is a tag without its counterpart.
 */
export function parseMarkup(text: string): MarkupNode[] {
  const root: MarkupNode[] = [];
  const open: OpenElement[] = [];
  const append = (...nodes: MarkupNode[]): void => appendNodes(open.at(-1)?.children ?? root, nodes);

  for (let index = 0; index < text.length;) {
    TAG.lastIndex = index;
    const match = TAG.exec(text);
    const { closed, opened, target } = match?.groups ?? {};
    const source = match?.[0] ?? text.slice(index, endOfExpression(text, index));
    index += source.length;

    if (opened || target) {
      open.push({ tag: (opened as 'b' | 'i' | undefined) ?? 'link', target, children: [], source });
    } else if (closed && closed === open.at(-1)?.tag) {
      const { tag, target: linkTarget, children } = open.pop() as OpenElement;
      append({ tag, ...(linkTarget && { target: linkTarget }), children });
    } else {
      append(source);
    }
  }
  while (open.length) {
    const { source, children } = open.pop() as OpenElement;
    append(source, ...children);
  }
  return root;
}

/** The end of the message-format expression that begins here, or the next character. */
function endOfExpression(text: string, start: number): number {
  if (text[start] !== '{') return start + 1;
  let depth = 0;
  for (let index = start; index < text.length; index++) {
    if (text[index] === '{') depth++;
    if (text[index] === '}' && --depth === 0) return index + 1;
  }
  return start + 1;
}

function appendNodes(siblings: MarkupNode[], nodes: readonly MarkupNode[]): void {
  for (const node of nodes) {
    const last = siblings.at(-1);
    if (typeof node === 'string' && typeof last === 'string') siblings[siblings.length - 1] = last + node;
    else siblings.push(node);
  }
}
