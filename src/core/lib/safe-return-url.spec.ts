import { safeReturnUrl } from './safe-return-url';

describe('safeReturnUrl', () => {
  it.each([
    ['/events/5', '/events/5'],
    ['/', undefined],
    ['', undefined],
    ['login?x=1', undefined],
    ['/errors/not-found', undefined],
    ['/registrations', undefined],
  ])('%s gives %s', (url, safe) => expect(safeReturnUrl(url)).toBe(safe));
});
