import { HOSTILE_HTML } from './hostile-html';
import { sanitizeHtml } from './sanitize-html';

const read = (html: string): Element => new DOMParser().parseFromString(html, 'text/html').body;
const readFrame = (address: string): Element | null =>
  read(sanitizeHtml(`<iframe src="${address}" allowfullscreen></iframe>`)).querySelector('iframe');

describe('sanitizeHtml', () => {
  it.each(Object.entries(HOSTILE_HTML))('takes the sting out of %s', (_, html) => {
    const clean = sanitizeHtml(html);
    const elements = [...read(clean).querySelectorAll('*')];
    const attributes = elements.flatMap((element) => [...element.attributes]);

    expect(
      elements.filter((element) =>
        element.matches('script, style, svg, math, form, input, button, object, embed, base, meta, link, template'),
      ),
    ).toEqual([]);
    expect(attributes.filter(({ name }) => /^(on|style|srcdoc|id|name|formaction)/.test(name))).toEqual([]);
    expect(
      attributes.filter(({ name, value }) => /^(href|src)$/.test(name) && !/^(https?:\/\/|x$|1$|$)/.test(value)),
    ).toEqual([]);
    expect(elements.filter(({ className }) => className && className !== 'rte-frame-link')).toEqual([]);
    for (const frame of elements.filter((element) => element.matches('iframe'))) {
      expect(frame.getAttribute('allow')).not.toMatch(/camera|microphone|geolocation/);
      expect(frame.getAttribute('sandbox')).toBe('');
    }
    expect(sanitizeHtml(clean)).toBe(clean);
  });

  it.each([
    ['formatted text', '<p>We <strong>won</strong>, <em>again</em><br>and <s>lost</s> twice</p>'],
    ['headings and quotes', '<h2>Camp</h2><blockquote><p>See you there</p></blockquote>'],
    ['nested lists', '<ul><li><p>Boots</p><ol start="3"><li><p>Socks</p></li></ol></li></ul>'],
    ['an image', '<img src="https://club.example/team.jpg" alt="The team">'],
    ['a pasted image', '<img src="data:image/png;base64,iVBORw0KGgo=" alt="">'],
    [
      'mail and phone links',
      '<a href="mailto:coach@club.example">Coach</a> <a href="tel:+420601234567">+420 601 234 567</a>',
    ],
    ['a table', '<table><tbody><tr><td colspan="2">Monday</td></tr></tbody></table>'],
  ])('keeps %s as written', (_, html) => {
    expect(sanitizeHtml(html)).toBe(html);
  });

  it('opens web pages beside the app', () => {
    const link = read(sanitizeHtml('<a href="https://club.example" target="_self">Web</a>')).querySelector('a');

    expect(link?.outerHTML).toBe('<a href="https://club.example" target="_blank" rel="noopener noreferrer">Web</a>');
  });

  it('leads to a site whose address lacks the scheme, not to a page of the app', () => {
    const clean = sanitizeHtml('<a href="www.club.example/camp">Camp</a> <a href="mailto:ann@club.example">Ann</a>');

    expect([...read(clean).querySelectorAll('a')].map((link) => link.getAttribute('href'))).toEqual([
      'https://www.club.example/camp',
      'mailto:ann@club.example',
    ]);
  });

  it('keeps video frames, also those without a scheme', () => {
    const frame = readFrame('//video.example/embed/1');

    expect(frame?.getAttribute('src')).toBe('https://video.example/embed/1');
    expect(frame?.hasAttribute('allowfullscreen')).toBe(true);
  });

  it.each([
    ['https://www.youtube.com/embed/dQw4w9WgXcQ?start=5', true],
    ['//www.youtube-nocookie.com/embed/dQw4w9WgXcQ', true],
    ['https://player.vimeo.com/video/123456', true],
    ['https://www.youtube.com/redirect?q=https://localhost/', false],
    ['https://www.youtube.com/embed/../redirect?q=https://localhost/', false],
    ['https://www.youtube.com@club.example/embed/1', false],
    ['https://www.youtube.com.club.example/embed/1', false],
    ['http://www.youtube.com/embed/1', false],
    [location.href, false],
  ])('lets the scripts of %j run: %j', (address, isPlayer) => {
    const frame = readFrame(address);

    expect(frame?.getAttribute('sandbox')?.includes('allow-scripts')).toBe(isPlayer);
    expect(frame?.nextElementSibling?.getAttribute('href') ?? null).toBe(isPlayer ? null : address);
  });

  it.each(['https://club.example>', 'https://', 'https://a b.example', 'http://[club]', '/in-club/dashboard'])(
    'leaves the text of a link to nowhere: %s',
    (address) => expect(sanitizeHtml(`<a href="${address}">Web</a>`)).toBe('<a>Web</a>'),
  );

  it('keeps what the caller selects on, but nothing that runs', () => {
    const kept = { attributes: ['data-meta-id', 'onclick'], tags: ['x-poll', 'script'], classes: ['mention'] };
    const html =
      '<x-poll data-meta-id="7" data-other="1" onclick="alert(1)" class="mention ion-page">Poll</x-poll><script>alert(1)</script>';

    expect(sanitizeHtml(html, kept)).toBe('<x-poll data-meta-id="7" class="mention">Poll</x-poll>');
    expect(sanitizeHtml(html)).toBe('Poll');
  });
});
