import { removeQueryParam } from './remove-query-param';

describe('removeQueryParam', () => {
  it.each([
    ['/a?x=1&y=2#z', 'x', '/a?y=2#z'],
    ['/a?x=1', 'x', '/a'],
    ['/a?x=1&x=2&xx=3', 'x', '/a?xx=3'],
    ['/a#x=1', 'x', '/a#x=1'],
    ['/a?100%=x&b=1', 'b', '/a?100%=x'],
  ])('of %s without %s is %s', (address, name, rest) => expect(removeQueryParam(address, name)).toBe(rest));
});
