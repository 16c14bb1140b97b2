import { resolveRelatedPaths } from './resolve-related-paths';

describe('resolveRelatedPaths', () => {
  it.each([
    ['size', ['size', 'price'], undefined, ['size', 'price']],
    ['children.1.kit', ['children.@.price', 'city'], 'children.1', ['children.1.kit', 'children.1.price', 'city']],
    ['a.0.b.2.c', ['a.@.b.@.d', 'a.@.x'], 'a.0.b.2', ['a.0.b.2.c', 'a.0.b.2.d', 'a.0.x']],
  ])('%s names %j', (path, names, parentPath, expected) => {
    expect(resolveRelatedPaths(path, names, parentPath)).toEqual(expected);
  });
});
