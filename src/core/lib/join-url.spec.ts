import { concatWithOverlap } from './concat-with-overlap';
import { joinUrl } from './join-url';
import { joinUrlOverlapping } from './join-url-overlapping';

describe('joining addresses', () => {
  it.each([
    [['h/', '/icons/', 'x.svg'], 'h/icons/x.svg'],
    [['x', 'icons', ''], 'x/icons/'],
    [['/server/ ', 5, undefined], '/server/5/'],
  ])('joinUrl of %j', (parts, url) => expect(joinUrl(...parts)).toBe(url));

  it.each([
    [['h/api/v2/', '/', 'auth/login'], 'h/api/v2/auth/login'],
    [['h', '/server/logo'], 'h/server/logo'],
    [['/api/v2', '/api/v2/uploads/1'], '/api/v2/uploads/1'],
  ])('concatWithOverlap of %j', (texts, url) => expect(concatWithOverlap(...texts)).toBe(url));

  it.each([
    ['h/api/v2/', '/seasons', 'h/api/v2/seasons'],
    ['h/api/v2/', 'api/v2/seasons', 'h/api/v2/seasons'],
    ['https://h.org/api/v2/', '/api/v2/seasons/2', 'https://h.org/api/v2/seasons/2'],
  ])('joinUrlOverlapping of %s and %s', (base, path, url) => expect(joinUrlOverlapping(base, path)).toBe(url));
});
