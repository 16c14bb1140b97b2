import { embeddableType } from './embeddable-type';

it.each([
  ['application/pdf', 'application/pdf'],
  ['TEXT/Plain; charset=utf-8', 'text/plain'],
  ['video/mp4', 'video/mp4'],
  ['text/html', null],
  ['image/svg+xml', null],
  ['application/xhtml+xml', null],
  ['text/xml', null],
  ['video/mp4, text/html', null],
  [null, null],
])('a file of the type %s is embedded as %s', (mimeType, type) => {
  expect(embeddableType(mimeType)).toBe(type);
});
