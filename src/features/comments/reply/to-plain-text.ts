import { buildWysiwygSchema } from '@forms/controls/rich-text/editor/build-wysiwyg-schema';
import { readHtml } from '@forms/controls/rich-text/editor/read-html';
import { writePlainText } from '@forms/controls/rich-text/editor/write-plain-text';

const PLAIN = buildWysiwygSchema([]);

/** What the HTML of a comment shows, as somebody would type it. Blanks beside a line break don't show. */
export function toPlainText(html: string | null | undefined): string {
  return writePlainText(readHtml(PLAIN, html)).replace(/ *\n */g, '\n');
}
