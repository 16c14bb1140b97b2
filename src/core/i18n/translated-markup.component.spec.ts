/*
 * Checks markup in two stages: first the tree that `parseMarkup` builds from a text, then the
 * elements that the component draws from it once parameters, plurals and link targets are filled
 * in.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideI18nTesting } from './testing/provide-i18n-testing';
import { type MarkupNode, parseMarkup } from './parse-markup';
import { TranslatedMarkupComponent } from './translated-markup.component';

describe('parseMarkup', () => {
  // Tags inside braces stay text for the message format. In the row with the lone brace, the
  // unclosed [b] goes back to being text and joins "open { ", while the closed [i] after it
  // remains an element.
  it.each<[string, MarkupNode[]]>([
    ['Plain [text]', ['Plain [text]']],
    [
      'Now [b]very [i]bold[/i][/b]!',
      ['Now ', { tag: 'b', children: ['very ', { tag: 'i', children: ['bold'] }] }, '!'],
    ],
    ['[link:terms]Terms[/link]', [{ tag: 'link', target: 'terms', children: ['Terms'] }]],
    [
      '{n, plural, other {[b]# {x}[/b]}} [b]a[/b]',
      ['{n, plural, other {[b]# {x}[/b]}} ', { tag: 'b', children: ['a'] }],
    ],
    ['[b]open { [i]a[/i]', ['[b]open { ', { tag: 'i', children: ['a'] }]],
    ['a[/b]', ['a[/b]']],
  ])('reads %s', (text, nodes) => expect(parseMarkup(text)).toEqual(nodes));
});

describe('TranslatedMarkupComponent', () => {
  // "terms" plays two parts: as the link's name it picks the parameter holding the target, and
  // inside the plural it is plain text.
  const TEXT = 'Hi [b]{name}[/b], read [link:terms]the {count, plural, one {term} other {terms}}[/link]';

  async function show(params: Record<string, unknown>): Promise<HTMLElement> {
    TestBed.configureTestingModule({ providers: [provideI18nTesting({ text: TEXT }), provideRouter([])] });
    const fixture = TestBed.createComponent(TranslatedMarkupComponent);
    fixture.componentRef.setInput('key', 'text');
    fixture.componentRef.setInput('params', params);
    // The DOM is read only after the component has settled with both inputs.
    await fixture.whenStable();
    return fixture.nativeElement as HTMLElement;
  }

  it('draws elements and keeps parameters plain', async () => {
    // The name carries markup and HTML on purpose: both must appear as typed, since tags count in
    // the text but not in its parameters.
    const element = await show({ name: '[i]Ann[/i] <img>', count: 2, terms: 'https://example.org/terms' });

    expect(element.textContent?.trim()).toBe('Hi [i]Ann[/i] <img>, read the terms');
    expect(element.querySelector('b')?.textContent).toBe('[i]Ann[/i] <img>');
    expect(element.querySelector('a')?.getAttribute('href')).toBe('https://example.org/terms');
    expect(element.querySelector('a')?.target).toBe('_blank');
  });

  // The three targets are an address object that keeps its own `target`, a route whose parts the
  // router joins to "/in-club/home", and a bare address, which `resolveLink` opens in "_blank".
  // Angular's URL sanitizer adds the "unsafe:" prefix to the last.
  it.each([
    [{ url: 'https://example.org', target: '_self' }, 'https://example.org', '_self'],
    [{ route: ['/in-club', 'home'] }, '/in-club/home', ''],
    ['javascript:alert(1)', 'unsafe:javascript:alert(1)', '_blank'],
  ])('links to %j', async (terms, href, target) => {
    const link = (await show({ name: 'Ann', count: 1, terms })).querySelector('a');
    expect(link?.getAttribute('href')).toBe(href);
    expect(link?.target).toBe(target);
  });
});
