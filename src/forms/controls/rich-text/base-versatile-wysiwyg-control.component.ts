import {
  type AfterViewInit,
  Component,
  type ElementRef,
  type OnInit,
  type Signal,
  type SimpleChanges,
  signal,
} from '@angular/core';
import { Subject, debounceTime } from 'rxjs';
import { createWysiwygActions } from './create-wysiwyg-actions';
import { isSameText } from './editor/is-same-text';
import { WysiwygEditor } from './editor/wysiwyg-editor';
import { WysiwygLinkFormService } from './link-form/wysiwyg-link-form.service';
import { VersatileWysiwygControlComponent } from './versatile-wysiwyg-control.component';
import type { WysiwygAction } from './wysiwyg-action';

/** How long somebody who types may pause before the form gets the text, in milliseconds. */
const TYPING_PAUSE = 70;

/** What other editors write in place of no text. */
const EMPTY_VALUES: readonly unknown[] = ['', '<p></p>'];

/** Marks what belongs to the editor, such as its toolbar: the focus may go there without leaving the text. */
const BELONGS_TO_EDITOR = '[data-prevent-wysiwyg-blur]';

/** Keeps the value of the control and the text on the screen the same. A look adds the surface and the buttons. */
@Component({ selector: 'qor-base-versatile-wysiwyg-control', template: '' })
export abstract class BaseVersatileWysiwygControl
  extends VersatileWysiwygControlComponent
  implements OnInit, AfterViewInit
{
  private readonly editorStateChanged$ = new Subject<void>();
  private isWysiwygViewSet = false;
  private editor?: WysiwygEditor;
  /** The text as it came. The editor writes older ones in its own way, and lacks what it doesn't know, such as pictures. */
  private original = '';

  protected abstract readonly surface: Signal<ElementRef<HTMLElement>>;

  protected readonly wysiwygActions = signal<readonly WysiwygAction[]>([]);
  /** The types of the actions that hold for the selected text. */
  protected readonly activeTypes = signal<readonly string[]>([], { equal: hasSameItems });
  protected readonly isEditorFocused = signal(false);
  protected readonly isEmpty = signal(true);

  override ngOnInit(): void {
    super.ngOnInit();
    this.editorStateChanged$.pipe(debounceTime(TYPING_PAUSE)).subscribe(() => this.reportContent());
  }

  ngAfterViewInit(): void {
    this.isWysiwygViewSet = true;
    this.setupWysiwyg();
  }

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    if ('extensions' in changes) this.setupWysiwyg();
  }

  override ngOnDestroy(): void {
    this.editorStateChanged$.complete();
    this.editor?.destroy();
    super.ngOnDestroy();
  }

  override writeValue(value: string | null | undefined): void {
    super.writeValue(EMPTY_VALUES.includes(value) ? null : value);
    // A form may answer with the text that it has just been given; then the cursor stays where it is.
    if (this.editor && !isSameText(this.readContent(this.editor), value ?? '')) this.showValue(this.editor);
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    this.editor?.updateEditable();
  }

  protected override focusHandler(): void {
    this.editor?.view.focus();
  }

  /** For looks that lay something over the page. */
  protected uncoverCursor(_bottom: number): void {
    return;
  }

  private setupWysiwyg(): void {
    const { extensions } = this;
    if (!this.isWysiwygViewSet || !extensions) return;
    this.editor?.destroy();
    const editor = new WysiwygEditor(this.surface().nativeElement, {
      extensions,
      allowHtml: this.allowHtml,
      isEditable: () => !this.isDisabled$.value,
      onUpdate: () => this.handleEditorUpdate(),
      onScrollToCursor: ({ bottom }) => this.uncoverCursor(bottom),
      handleDOMEvents: {
        focus: () => this.isEditorFocused.set(true),
        blur: (_, event) => this.handleEditorBlur(event),
        click: (_, event) => keepLinksClosed(event),
      },
    });
    this.editor = editor;
    const toggleLink = () => this.injector.get(WysiwygLinkFormService).toggleLink(editor);
    this.wysiwygActions.set(createWysiwygActions(editor, extensions, toggleLink));
    this.showValue(editor);
  }

  private showValue(editor: WysiwygEditor): void {
    this.original = this.value$.value ?? '';
    editor.replaceViewContent(this.original);
  }

  private handleEditorUpdate(): void {
    const { editor } = this;
    if (!editor) return;
    this.isEmpty.set(editor.isEmpty);
    const types = this.wysiwygActions().flatMap(({ type }) => type ?? []);
    this.activeTypes.set(types.filter((type) => editor.isActive(type)));
    this.editorStateChanged$.next();
  }

  /** The form may read its values right after the focus has gone, so the text doesn't wait for the pause. */
  protected handleEditorBlur({ relatedTarget }: FocusEvent): void {
    const next = relatedTarget instanceof Element ? relatedTarget : null;
    if (next?.closest(BELONGS_TO_EDITOR) || this.surface().nativeElement.contains(next)) return;
    this.editor?.flush();
    this.reportContent();
    this.isEditorFocused.set(false);
    this.handleBlur();
  }

  private reportContent(): void {
    if (!this.editor) return;
    const content = this.readContent(this.editor);
    if (!isSameText(content, this.value$.value ?? '')) this.handleModelChange(content);
  }

  private readContent(editor: WysiwygEditor): string {
    return editor.isEdited ? editor.getEditorContent() : this.original;
  }
}

/** A tap on a link puts the cursor into it; and a text that can't be edited may hold an address that is a script. */
function keepLinksClosed(event: MouseEvent): void {
  if (event.target instanceof Element && event.target.closest('a')) event.preventDefault();
}

function hasSameItems(before: readonly string[], after: readonly string[]): boolean {
  return before.join() === after.join();
}
