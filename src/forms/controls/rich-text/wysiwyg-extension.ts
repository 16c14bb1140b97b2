/** What a text may hold, and how it can be typed; each field says which it offers. */
export type WysiwygExtension =
  'blockquotes' | 'bold' | 'emoticons' | 'heading' | 'history' | 'italic' | 'link' | 'lists' | 'strikethrough';

/** Of posts, descriptions and all other texts that people format. */
export const DEFAULT_WYSIWYG_EXTENSIONS: readonly WysiwygExtension[] = [
  'bold',
  'italic',
  'link',
  'lists',
  'history',
  'emoticons',
];
