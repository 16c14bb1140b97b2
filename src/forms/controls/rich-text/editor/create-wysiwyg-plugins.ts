import { baseKeymap } from 'prosemirror-commands';
import { gapCursor } from 'prosemirror-gapcursor';
import { history } from 'prosemirror-history';
import { inputRules } from 'prosemirror-inputrules';
import { keymap } from 'prosemirror-keymap';
import type { Schema } from 'prosemirror-model';
import { Plugin } from 'prosemirror-state';
import type { WysiwygExtension } from '../wysiwyg-extension';
import { buildWysiwygKeymap } from './build-wysiwyg-keymap';
import { EMOTICON_INPUT_RULES } from './emoticon-input-rules';

/** In the order in which they are asked about a key or a typed character. */
export function createWysiwygPlugins(
  schema: Schema,
  extensions: readonly WysiwygExtension[],
  onUpdate: () => void,
): Plugin[] {
  return [
    gapCursor(),
    keymap(buildWysiwygKeymap(schema)),
    keymap(baseKeymap),
    new Plugin({ view: () => ({ update: onUpdate }) }),
    ...(extensions.includes('history') ? [history({ depth: 100, newGroupDelay: 500 })] : []),
    ...(extensions.includes('emoticons') ? [inputRules({ rules: EMOTICON_INPUT_RULES })] : []),
  ];
}
