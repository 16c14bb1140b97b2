import { lift, setBlockType, toggleMark, wrapIn } from 'prosemirror-commands';
import type { Node, Schema, Slice } from 'prosemirror-model';
import { liftListItem, wrapInList } from 'prosemirror-schema-list';
import { type Command, EditorState, type Transaction } from 'prosemirror-state';
import { type DirectEditorProps, EditorView } from 'prosemirror-view';
import type { WysiwygExtension } from '../wysiwyg-extension';
import { buildWysiwygSchema } from './build-wysiwyg-schema';
import { createWysiwygPlugins } from './create-wysiwyg-plugins';
import { editorTextLength } from './editor-text-length';
import { flushTypedText } from './flush-typed-text';
import { isMarkActive } from './is-mark-active';
import { isNodeActive } from './is-node-active';
import { parsePastedText } from './parse-pasted-text';
import { readHtml } from './read-html';
import { readPlainText } from './read-plain-text';
import { unfoldTablesIn } from './unfold-tables';
import { writeHtml } from './write-html';
import { writePlainText } from './write-plain-text';

export interface WysiwygEditorOptions {
  extensions: readonly WysiwygExtension[];
  /** Whether the content is HTML or plain text. */
  allowHtml: boolean;
  isEditable: () => boolean;
  /** The text, the selection or the state of the view has changed. */
  onUpdate: () => void;
  /** The cursor is being brought into view. */
  onScrollToCursor?: (cursor: { bottom: number }) => void;
  handleDOMEvents: DirectEditorProps['handleDOMEvents'];
}

const LISTS = ['bullet_list', 'ordered_list'];

/** A text while it is being edited, and what can be done with the selected part of it. */
export class WysiwygEditor {
  readonly schema: Schema;
  readonly view: EditorView;

  /** As it was put in. */
  private original: Node;

  /** The element becomes the surface on which people write. */
  constructor(
    element: HTMLElement,
    private readonly options: WysiwygEditorOptions,
  ) {
    const { extensions, isEditable, onUpdate, onScrollToCursor, handleDOMEvents } = options;
    this.schema = buildWysiwygSchema(extensions);
    this.view = new EditorView(
      { mount: element },
      {
        state: EditorState.create({
          schema: this.schema,
          plugins: createWysiwygPlugins(this.schema, extensions, onUpdate),
        }),
        editable: isEditable,
        // Without a result the editor reads the text itself, although its types don't say so.
        clipboardTextParser: (text, context) => parsePastedText(text, context) as Slice,
        transformPastedHTML: unfoldTablesIn,
        dispatchTransaction: (transaction) => this.apply(transaction),
        handleDOMEvents,
        handleScrollToSelection: (view) => {
          onScrollToCursor?.(view.coordsAtPos(view.state.selection.head));
          return false;
        },
      },
    );
    this.original = this.view.state.doc;
  }

  destroy(): void {
    this.view.destroy();
  }

  /** Text without its formatting; empty lines count as nothing. */
  get isEmpty(): boolean {
    return !editorTextLength(this.view);
  }

  /** Whether the text is another one than was put in. */
  get isEdited(): boolean {
    return !this.view.state.doc.eq(this.original);
  }

  /** To be called as the text is left: takes over what the keyboard has only just written. */
  flush(): void {
    flushTypedText(this.view);
  }

  getEditorContent(): string {
    const { doc } = this.view.state;
    const text = writePlainText(doc);
    if (!this.options.allowHtml) return text;
    return text.trim() ? writeHtml(doc) : '';
  }

  /** Nobody can undo it: it is what the user finds, not what he has done. */
  replaceViewContent(content: string | null | undefined): void {
    const { schema, view } = this;
    const { doc } = view.state;
    const replacement = (this.options.allowHtml ? readHtml : readPlainText)(schema, content);
    this.apply(view.state.tr.replaceWith(0, doc.content.size, replacement.content).setMeta('addToHistory', false));
    this.original = view.state.doc;
  }

  /** Asks anew whether the text may be edited. */
  updateEditable(): void {
    this.view.setProps({});
  }

  /** Whether the selection has the mark, or lies in the kind of block, of that name. */
  isActive(type: string): boolean {
    const { state } = this.view;
    const mark = this.schema.marks[type];
    return mark ? isMarkActive(state, mark) : isNodeActive(state, this.schema, type);
  }

  executeCommand(command: Command): void {
    this.view.focus();
    command(this.view.state, this.view.dispatch, this.view);
  }

  executeTransaction(transaction: Transaction): void {
    this.view.focus();
    this.view.dispatch(transaction);
  }

  toggleMark(name: string): void {
    this.executeCommand(toggleMark(this.schema.marks[name]));
  }

  toggleHeading(): void {
    const { heading, paragraph } = this.schema.nodes;
    this.executeCommand(setBlockType(this.isActive('heading') ? paragraph : heading));
  }

  toggleBlockquote(): void {
    this.executeCommand(this.isActive('blockquote') ? lift : wrapIn(this.schema.nodes['blockquote']));
  }

  /** One kind of list turns into the other. */
  toggleList(name: string): void {
    const isActive = this.isActive(name);
    this.leaveList();
    if (!isActive) this.executeCommand(wrapInList(this.schema.nodes[name]));
  }

  removeFormatting(): void {
    for (const { $from, $to } of this.view.state.selection.ranges) {
      this.executeTransaction(this.view.state.tr.removeMark($from.pos, $to.pos).setStoredMarks([]));
    }
    this.leaveList();
    if (this.isActive('blockquote')) this.executeCommand(lift);
    this.executeCommand(setBlockType(this.schema.nodes['paragraph']));
  }

  private leaveList(): void {
    const { list_item } = this.schema.nodes;
    if (LISTS.some((list) => this.isActive(list))) this.executeCommand(liftListItem(list_item));
  }

  private apply(transaction: Transaction): void {
    // The form for a link may outlast its text.
    if (this.view.isDestroyed) return;
    this.view.updateState(this.view.state.apply(transaction));
  }
}
