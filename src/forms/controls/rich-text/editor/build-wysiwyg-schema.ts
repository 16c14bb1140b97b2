import { type MarkSpec, type NodeSpec, Schema } from 'prosemirror-model';
import type { WysiwygExtension } from '../wysiwyg-extension';

/** Always there. The first block is what an empty text consists of. */
const BASIC_NODES: Record<string, NodeSpec> = {
  doc: { content: 'block+' },
  paragraph: { group: 'block', content: 'inline*', parseDOM: [{ tag: 'p' }], toDOM: () => ['p', 0] },
  text: { group: 'inline' },
  hard_break: {
    group: 'inline',
    inline: true,
    selectable: false,
    parseDOM: [{ tag: 'br' }],
    toDOM: () => ['br'],
  },
};

const NODES: Partial<Record<WysiwygExtension, Record<string, NodeSpec>>> = {
  heading: {
    heading: {
      group: 'block',
      content: 'inline*',
      defining: true,
      attrs: { level: { default: 2 } },
      parseDOM: [1, 2, 3, 4, 5, 6].map((level) => ({ tag: `h${level}`, attrs: { level } })),
      toDOM: ({ attrs }) => [`h${attrs['level']}`, 0],
    },
  },
  blockquotes: {
    blockquote: {
      group: 'block',
      content: 'block+',
      defining: true,
      parseDOM: [{ tag: 'blockquote' }],
      toDOM: () => ['blockquote', 0],
    },
  },
  lists: {
    ordered_list: {
      group: 'block',
      content: 'list_item+',
      attrs: { start: { default: null } },
      parseDOM: [{ tag: 'ol', getAttrs: readAttributes('start') }],
      toDOM: ({ attrs }) => ['ol', attrs, 0],
    },
    bullet_list: { group: 'block', content: 'list_item+', parseDOM: [{ tag: 'ul' }], toDOM: () => ['ul', 0] },
    list_item: { content: 'paragraph block*', defining: true, parseDOM: [{ tag: 'li' }], toDOM: () => ['li', 0] },
  },
};

/** From the outermost to the innermost: a bold link is written with its "strong" around the "a". */
const MARKS: Partial<Record<WysiwygExtension, Record<string, MarkSpec>>> = {
  bold: {
    strong: {
      parseDOM: [
        { tag: 'strong' },
        // Some word processors wrap a whole pasted text in a "b" that isn't bold.
        { tag: 'b', getAttrs: ({ style }) => (style.fontWeight === 'normal' ? false : null) },
        ...['bold', 'bolder', '900'].map((weight) => ({ style: `font-weight=${weight}` })),
      ],
      toDOM: () => ['strong', 0],
    },
  },
  italic: {
    italic: { parseDOM: [{ tag: 'em' }, { tag: 'i' }, { style: 'font-style=italic' }], toDOM: () => ['em', 0] },
  },
  strikethrough: {
    strikethrough: {
      parseDOM: [{ tag: 's' }, { tag: 'strike' }, { style: 'text-decoration-line=line-through' }],
      toDOM: () => ['s', 0],
    },
  },
  link: {
    link: {
      /** A text typed behind a link is not a part of it. */
      inclusive: false,
      attrs: { href: {}, target: { default: '_blank' }, rel: { default: 'noopener noreferrer' } },
      parseDOM: [{ tag: 'a[href]', getAttrs: readAttributes('href', 'target', 'rel') }],
      toDOM: ({ attrs }) => ['a', attrs, 0],
    },
  },
};

/** What a text can hold when its field offers these extensions. */
export function buildWysiwygSchema(extensions: readonly WysiwygExtension[]): Schema {
  const offered = <T>(specs: Partial<Record<WysiwygExtension, Record<string, T>>>): Record<string, T> =>
    Object.assign(
      {},
      ...Object.entries(specs).map(([extension, spec]) => extensions.includes(extension as WysiwygExtension) && spec),
    );
  return new Schema({ nodes: { ...BASIC_NODES, ...offered(NODES) }, marks: offered(MARKS) });
}

/** As they stand: an attribute that is missing, or empty, stays away when the element is written again. */
function readAttributes(...names: readonly string[]): (element: HTMLElement) => Record<string, string | null> {
  return (element) => Object.fromEntries(names.map((name) => [name, element.getAttribute(name) || null]));
}
