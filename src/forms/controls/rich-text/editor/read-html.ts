import { DOMParser as DocumentParser, type Node as EditorNode, type Schema } from 'prosemirror-model';
import { unfoldTables } from './unfold-tables';

const LINE_BREAK = /\r\n?|\n/;

/** Only what the schema knows is taken over. The HTML stays in a document of its own, where nothing in it can run. */
export function readHtml(schema: Schema, html: string | null | undefined): EditorNode {
  const { body } = new DOMParser().parseFromString(html ?? '', 'text/html');
  forgetNames(body);
  unfoldTables(body);
  for (const text of textsOf(body)) if (LINE_BREAK.test(text.data)) keepLines(text);
  return DocumentParser.fromSchema(schema).parse(body, { preserveWhitespace: true });
}

/** A field called "nodeName" would stand for that property of its form. */
function forgetNames(body: HTMLElement): void {
  const { removeAttribute } = Element.prototype;
  for (const element of body.querySelectorAll('[id], [name]')) {
    for (const attribute of ['id', 'name']) Reflect.apply(removeAttribute, element, [attribute]);
  }
}

function textsOf(body: HTMLElement): Text[] {
  const walker = body.ownerDocument.createTreeWalker(body, NodeFilter.SHOW_TEXT);
  const texts: Text[] = [];
  while (walker.nextNode()) texts.push(walker.currentNode as Text);
  return texts;
}

/**
 * Older texts have no tags for their lines. Beside a tag, though, a line break only arranges the HTML, and would become
 * an empty line each time the text is opened.
 */
function keepLines(text: Text): void {
  const [, before, content, after] = /^([ \t\r\n\f]*)(.*?)([ \t\r\n\f]*)$/s.exec(text.data) ?? [];
  const lines = content.split(LINE_BREAK).flatMap((line, index) => (index ? [createBreak(text), line] : [line]));
  text.replaceWith(before && text.previousSibling ? ' ' : '', ...lines, after && text.nextSibling ? ' ' : '');
}

const createBreak = ({ ownerDocument }: Text): HTMLElement => ownerDocument.createElement('br');
