import { Fragment, type ResolvedPos, Slice } from 'prosemirror-model';
import { webUrlPattern } from '@core/lib/web-url-pattern';

/** As links in pasted texts have always been written. */
const PASTED_LINK = { target: '_blank', rel: 'noreferrer noopener' };

/**
 * Makes links of the web addresses in a pasted text, which then becomes one line. Texts without an address are left to
 * the editor.
 */
export function parsePastedText(text: string, context: ResolvedPos): Slice | null {
  const line = text.trim().replace(/\s+/g, ' ');
  // The addresses are every second piece.
  const pieces = line.split(new RegExp(`(${webUrlPattern().source})`));
  if (pieces.length === 1) return null;

  const { schema } = context.doc.type;
  const marks = context.marks();
  const link = (href: string) => schema.marks['link']?.create({ ...PASTED_LINK, href }).addToSet(marks) ?? marks;
  const write = (content: string, itsMarks = marks) => (content ? [schema.text(content, itsMarks)] : []);
  const nodes = pieces.flatMap((piece, index) => {
    if (index % 2 === 0) return write(piece);
    const address = withoutEndOfSentence(piece);
    return [...write(address, link(address)), ...write(piece.slice(address.length))];
  });
  return new Slice(Fragment.from(nodes), 0, 0);
}

/** A bracket at the end closes one of the sentence, unless it was opened in the address. */
function withoutEndOfSentence(address: string): string {
  return address.replace(address.includes('(') ? /[.,;:!?…'"]+$/ : /[.,;:!?…'")]+$/, '');
}
