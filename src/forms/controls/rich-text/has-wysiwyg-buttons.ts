import type { WysiwygExtension } from './wysiwyg-extension';

/** Extensions that work without a button of their own. */
const SILENT: readonly WysiwygExtension[] = ['emoticons', 'history'];

/** Whether there is anything to format. */
export function hasWysiwygButtons(extensions: readonly WysiwygExtension[]): boolean {
  return extensions.some((extension) => !SILENT.includes(extension));
}
