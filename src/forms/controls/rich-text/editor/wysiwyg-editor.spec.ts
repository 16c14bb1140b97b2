import { TextSelection } from 'prosemirror-state';
import { DEFAULT_WYSIWYG_EXTENSIONS, type WysiwygExtension } from '../wysiwyg-extension';
import { WysiwygEditor } from './wysiwyg-editor';

const EVERYTHING: WysiwygExtension[] = [...DEFAULT_WYSIWYG_EXTENSIONS, 'blockquotes', 'heading', 'strikethrough'];

describe('WysiwygEditor', () => {
  let editor: WysiwygEditor;

  function create(content = '', allowHtml = true, extensions: readonly WysiwygExtension[] = EVERYTHING): WysiwygEditor {
    const element = document.createElement('div');
    document.body.append(element);
    editor = new WysiwygEditor(element, {
      extensions,
      allowHtml,
      isEditable: () => true,
      onUpdate: () => undefined,
      handleDOMEvents: {},
    });
    editor.replaceViewContent(content);
    return editor;
  }

  beforeAll(() => {
    // Nothing is laid out here, but the editor asks where the cursor stands.
    Range.prototype.getClientRects = () => [] as unknown as DOMRectList;
    Range.prototype.getBoundingClientRect = () => new DOMRect();
  });

  afterEach(() => editor.destroy());

  /** As a keyboard does, at the end of the text unless told otherwise. */
  function type(text: string): void {
    const { view } = editor;
    for (const character of text) {
      const { from, to } = view.state.selection;
      const insert = () => view.state.tr.insertText(character, from, to);
      if (!view.someProp('handleTextInput', (handle) => handle(view, from, to, character, insert)))
        view.dispatch(insert());
    }
  }

  function press(key: string, modifiers: KeyboardEventInit = {}): void {
    editor.view.dispatchEvent(new KeyboardEvent('keydown', { key, keyCode: 1, ...modifiers } as KeyboardEventInit));
  }

  function select(from: number, to = from): void {
    const { doc, tr } = editor.view.state;
    editor.view.dispatch(tr.setSelection(TextSelection.create(doc, from, to)));
  }

  const selectEnd = () => select(editor.view.state.doc.content.size - 1);
  const paste = (text: string) => editor.view.pasteText(text, new Event('paste') as ClipboardEvent);

  it.each([
    '<p>Bring <strong>boots</strong> and <em>a drink</em>.</p>',
    '<p><strong><a href="https://example.org">Map</a></strong></p>',
    '<p><a href="mailto:ann@example.org" target="_self" rel="nofollow">Ann</a></p>',
    '<ul><li><p>One</p><ol start="3"><li><p>Three</p></li></ol></li></ul>',
    '<p>First<br>second  line</p><p></p><p>Last</p>',
    '<blockquote><p>He <s>shoots</s></p></blockquote><h3>He scores</h3>',
  ])('gives back what it has read: %s', (html) => {
    expect(create(html).getEditorContent()).toBe(html);
  });

  it.each([
    ['Hello', '<p>Hello</p>'],
    ['Bus at 7:15\r\nBack at six', '<p>Bus at 7:15<br>Back at six</p>'],
    ['<p>One</p>\n\n<p>Two</p>\n', '<p>One</p><p>Two</p>'],
    ['<ul>\n  <li>\n    <b>Boots</b>\n    <i>and pads</i>\n  </li>\n</ul>', /^<ul><li><p><strong>Boots<\/strong> <em>/],
    ['<div style="font-style: italic">Old <span onclick="go()">text</span></div>', '<p><em>Old text</em></p>'],
    ['<p>Hi<script>alert(1)</script><img src="x" onerror="alert(2)"></p>', '<p>Hi</p>'],
    ['<table><tr><th>Mon<th>17:00<tr><td>Tue<td>18:00</table>', '<p>Mon 17:00</p><p>Tue 18:00</p>'],
    [
      '<table><tr><td>\n<p><b>Mon</b></p></td><td><div><p>17:00</p></div></td></tr></table>',
      /^<p><strong>Mon<\/strong> 17:00<\/p>$/,
    ],
    ['<table><tr><td><p>Dear all,</p><p>see you.</p></td></tr></table>', '<p>Dear all,</p><p>see you.</p>'],
    ['<b style="font-weight: normal"><span style="font-weight: 700">Plain</span></b>', '<p>Plain</p>'],
  ])('reads %j as %s', (html, expected) => {
    const content = create(html).getEditorContent();
    if (typeof expected === 'string') expect(content).toBe(expected);
    else expect(content).toMatch(expected);
    expect(editor.isEdited).toBe(false);
  });

  it.each(['', ' ', '\n', 'Two\nlines', 'a  <b>  &amp;\t\n\n end ', '<p></p>'])('keeps the plain text %j', (text) => {
    expect(create(text, false).getEditorContent()).toBe(text);
  });

  it('takes blank lines for no text', () => {
    create('');
    expect(editor.getEditorContent()).toBe('');
    press('Enter');
    expect(editor.getEditorContent()).toBe('');
    expect(editor.isEmpty).toBe(false);
  });

  it.each([
    ['Hi :) ', 'Hi 🙂 '],
    ['Hi :D ', 'Hi 😃'],
    ['CD: ', 'C😨'],
    ['Late >:-) ', 'Late 😆'],
    [':-. ', '😕'],
    ['I <3 ', 'I ❤️'],
    [':-| thumbsup ', ':-| thumbsup '],
    [':)!', ':)!'],
  ])('turns the emoticon in %j into %j', (typed, expected) => {
    create('', false);
    type(typed);
    expect(editor.getEditorContent()).toBe(expected);
  });

  it('gives an emoticon back to who didn’t mean it', () => {
    create('', false);
    type('Hi :) ');
    press('Backspace');
    expect(editor.getEditorContent()).toBe('Hi :) ');
    select(2);
    selectEnd();
    press('Backspace');
    expect(editor.getEditorContent()).toBe('Hi :) ');
  });

  it.each([
    ['See https://example.org/?a="b"&c now', 'href="https://example.org/?a=&quot;b&quot;&amp;c"'],
    ['a <b> c https://example.org/x\n  end', '<p>a &lt;b&gt; c <a href="https://example.org/x"'],
    ['a <b> c', '<p>a &lt;b&gt; c</p>'],
    ['(see https://example.org/map).', '>https://example.org/map</a>).'],
    ['https://example.org/Sparta_(Prague), later', '>https://example.org/Sparta_(Prague)</a>, later'],
  ])('pastes the text %j as text with links', (text, expected) => {
    create('');
    paste(text);
    expect(editor.getEditorContent()).toContain(expected);
    expect(editor.view.dom.querySelector('b')).toBeNull();
  });

  it('pastes the rows of a table as lines', () => {
    create('', false, ['history']);
    const cells = '<table><tr><td><table><tr><td><b>Mon</b></td><td>17:00</td></tr></table></td></tr></table>';
    editor.view.pasteHTML(`<meta charset="utf-8">Trainings${cells}`, new Event('paste') as ClipboardEvent);
    expect(editor.getEditorContent()).toBe('Trainings\nMon 17:00');
  });

  it('pastes the text of an address alone where there are no links', () => {
    create('', false, ['history']);
    paste('Map:\nhttps://example.org');
    expect(editor.getEditorContent()).toBe('Map: https://example.org');
  });

  it('breaks lines, and splits and leaves lists', () => {
    create('<ul><li><p>One</p></li></ul>');
    select(6);
    press('Enter');
    type('Two');
    press('Enter', { shiftKey: true });
    type('more');
    expect(editor.getEditorContent()).toBe('<ul><li><p>One</p></li><li><p>Two<br>more</p></li></ul>');
    press('Enter');
    press('Enter');
    type('After');
    expect(editor.getEditorContent()).toMatch(/<\/ul><p>After<\/p>$/);
  });

  it('switches between the kinds of lists, and clears everything', () => {
    create('<p>A <strong>goal</strong></p>');
    select(1, 7);
    editor.toggleList('bullet_list');
    expect(editor.isActive('bullet_list')).toBe(true);
    editor.toggleList('ordered_list');
    expect(editor.getEditorContent()).toBe('<ol><li><p>A <strong>goal</strong></p></li></ol>');
    editor.removeFormatting();
    expect(editor.getEditorContent()).toBe('<p>A goal</p>');
  });

  it('knows which formatting holds for a selection', () => {
    create('<p>A <strong>goal</strong></p><blockquote><p>Yes</p></blockquote>');
    select(1, 2);
    expect(editor.isActive('strong')).toBe(false);
    select(1, 6);
    expect(editor.isActive('strong')).toBe(true);
    expect(editor.isActive('blockquote')).toBe(false);
    select(5, 12);
    expect(editor.isActive('blockquote')).toBe(false);
    select(11);
    expect(editor.isActive('blockquote')).toBe(true);
    expect(editor.isActive('poem')).toBe(false);
  });

  it('stands what comes from a form for links after it has gone', () => {
    create('Bring boots.');
    editor.destroy();
    expect(() => editor.view.dispatch(editor.view.state.tr.insertText('Map', 1))).not.toThrow();
  });

  it('undoes what was typed, but not what the form has put in', () => {
    create('<p>Stored</p>');
    selectEnd();
    type('!');
    expect(editor.isEdited).toBe(true);
    press('z', { ctrlKey: true });
    press('z', { ctrlKey: true });
    expect(editor.getEditorContent()).toBe('<p>Stored</p>');
  });
});
