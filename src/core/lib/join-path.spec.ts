import { joinPath } from './join-path';

describe('joinPath', () => {
  it.each([
    [['a/', '/b/c/', null], '/a/b/c'],
    [[], '/'],
    [['', '/'], '/'],
  ])('joins %j', (parts, path) => expect(joinPath(...parts)).toBe(path));
});
