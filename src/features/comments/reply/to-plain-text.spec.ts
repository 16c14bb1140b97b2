import { toPlainText } from './to-plain-text';

describe('toPlainText', () => {
  it.each([
    ['lines and signs', 'Tom &amp; Ann<br>bring 5 &lt; 6 tents', 'Tom & Ann\nbring 5 < 6 tents'],
    ['lines that are broken in the HTML, too', 'one<br />\ntwo<br />\n<br />\nthree', 'one\ntwo\n\nthree'],
    ['paragraphs', '<p>one</p><p>two</p>', 'one\ntwo'],
    ['a text that was never HTML', 'one\ntwo', 'one\ntwo'],
    ['a typed tag', '&lt;b&gt;bold&lt;/b&gt;', '<b>bold</b>'],
    ['an address', 'See <a href="https://club.example/a">https://club.example/a</a>.', 'See https://club.example/a.'],
    ['nothing', null, ''],
  ])('gives %s as typed', (_, html, text) => expect(toPlainText(html)).toBe(text));
});
