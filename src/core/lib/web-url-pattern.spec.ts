import { webUrlPattern } from './web-url-pattern';

describe('webUrlPattern', () => {
  it.each([
    ['See https://a.org/x?y=1 and ftp://b.org.', ['https://a.org/x?y=1', 'ftp://b.org.']],
    ['<https://a.org>', ['https://a.org']],
    ['http://localhost a.org mailto:x@y.org', null],
  ])('finds addresses in %s', (text, found) => expect(text.match(webUrlPattern())).toEqual(found));
});
