import { fillRedactedPath } from './fill-redacted-path';

describe('fillRedactedPath', () => {
  it.each([
    [{ original: 'items.2', redacted: 'items.@.name' }, 'items.2.name'],
    [{ original: 'a.1.b.12', redacted: 'a.@.b.@.c' }, 'a.1.b.12.c'],
    [{ original: 'items.2', redacted: 'items.@.name', returnOnlyContiguousPart: true }, 'name'],
    [{ original: 'items.2', redacted: 'others.@.name' }, undefined],
  ])('%j', (path, filled) => expect(fillRedactedPath({ placeholder: '@', ...path })).toBe(filled));
});
