import { isAbsoluteHttpUrl } from './is-absolute-http-url';

describe('isAbsoluteHttpUrl', () => {
  it.each([
    ['https://club.example.org/a', true],
    ['http://gateway.localhost:4200', true],
    ['http://localhost:4200', false],
    ['http://127.0.0.1/', false],
    ['ftp://example.org', false],
    ['/api/v2', false],
  ])('%s: %s', (text, isAbsolute) => expect(isAbsoluteHttpUrl(text)).toBe(isAbsolute));
});
