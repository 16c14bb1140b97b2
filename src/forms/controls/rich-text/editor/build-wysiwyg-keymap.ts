import { joinDown, joinUp, lift, selectParentNode, setBlockType, toggleMark, wrapIn } from 'prosemirror-commands';
import { redo, undo } from 'prosemirror-history';
import { undoInputRule } from 'prosemirror-inputrules';
import type { Schema } from 'prosemirror-model';
import { liftListItem, sinkListItem, splitListItem, wrapInList } from 'prosemirror-schema-list';
import type { Command } from 'prosemirror-state';

/** What the keys of a keyboard do, besides typing. Keys without a use here keep their usual one. */
export function buildWysiwygKeymap({ nodes, marks }: Schema): Record<string, Command> {
  const { paragraph, hard_break, heading, blockquote, ordered_list, bullet_list, list_item } = nodes;
  const { strong, italic } = marks;

  const breakLine: Command = (state, dispatch) => {
    dispatch?.(state.tr.replaceSelectionWith(hard_break.create()).scrollIntoView());
    return true;
  };

  return {
    'Mod-z': undo,
    'Shift-Mod-z': redo,
    'Mod-y': redo,
    Backspace: undoInputRule,
    'Alt-ArrowUp': joinUp,
    'Alt-ArrowDown': joinDown,
    // The key goes by its sign; its name is there for keyboards that report that.
    'Mod-[': lift,
    'Mod-BracketLeft': lift,
    Escape: selectParentNode,
    'Mod-Enter': breakLine,
    'Shift-Enter': breakLine,
    'Shift-Ctrl-0': setBlockType(paragraph),
    ...(strong && { 'Mod-b': toggleMark(strong), 'Mod-B': toggleMark(strong) }),
    ...(italic && { 'Mod-i': toggleMark(italic), 'Mod-I': toggleMark(italic) }),
    ...(bullet_list && { 'Shift-Ctrl-8': wrapInList(bullet_list) }),
    ...(ordered_list && { 'Shift-Ctrl-9': wrapInList(ordered_list) }),
    ...(list_item && {
      Enter: splitListItem(list_item),
      'Mod-(': liftListItem(list_item),
      'Mod-)': sinkListItem(list_item),
    }),
    ...(blockquote && { 'Ctrl->': wrapIn(blockquote) }),
    ...(heading && { 'Shift-Ctrl-1': setBlockType(heading) }),
  };
}
