import { redo, undo } from 'prosemirror-history';
import type { WysiwygEditor } from './editor/wysiwyg-editor';
import { hasWysiwygButtons } from './has-wysiwyg-buttons';
import type { WysiwygAction } from './wysiwyg-action';
import type { WysiwygExtension } from './wysiwyg-extension';

/** What a field offers to do with its text, in the order of the buttons. */
export function createWysiwygActions(
  editor: WysiwygEditor,
  extensions: readonly WysiwygExtension[],
  toggleLink: () => void,
): WysiwygAction[] {
  if (!hasWysiwygButtons(extensions)) return [];
  const { marks, nodes } = editor.schema;
  const switches: WysiwygAction[] = [
    {
      name: 'shared.wysiwyg/actions.bold.val',
      icon: 'rte-bold',
      type: 'strong',
      action: () => editor.toggleMark('strong'),
    },
    {
      name: 'shared.wysiwyg/actions.italic.val',
      icon: 'rte-italic',
      type: 'italic',
      action: () => editor.toggleMark('italic'),
    },
    {
      name: 'shared.wysiwyg/actions.strike.val',
      icon: 'rte-strike',
      type: 'strikethrough',
      action: () => editor.toggleMark('strikethrough'),
    },
    { name: 'shared.wysiwyg/actions.link.val', icon: 'rte-link', type: 'link', action: toggleLink },
    {
      name: 'shared.wysiwyg/actions.heading.val',
      icon: 'rte-format',
      type: 'heading',
      action: () => editor.toggleHeading(),
    },
    {
      name: 'shared.wysiwyg/actions.blockquote.val',
      icon: 'rte-blockquote',
      type: 'blockquote',
      action: () => editor.toggleBlockquote(),
    },
    {
      name: 'shared.wysiwyg/actions.bullet_list.val',
      icon: 'rte-bullet-list',
      type: 'bullet_list',
      action: () => editor.toggleList('bullet_list'),
    },
    {
      name: 'shared.wysiwyg/actions.ordered_list.val',
      icon: 'rte-ordered-list',
      type: 'ordered_list',
      action: () => editor.toggleList('ordered_list'),
    },
  ];
  const steps: WysiwygAction[] = [
    { name: 'shared.wysiwyg/actions.undo.val', icon: 'rte-undo', action: () => editor.executeCommand(undo) },
    { name: 'shared.wysiwyg/actions.redo.val', icon: 'rte-redo', action: () => editor.executeCommand(redo) },
  ];
  return [
    ...switches.filter(({ type = '' }) => type in marks || type in nodes),
    {
      name: 'shared.wysiwyg/actions.clear.val',
      icon: 'rte-cancel-formatting',
      action: () => editor.removeFormatting(),
    },
    ...(extensions.includes('history') ? steps : []),
  ];
}
