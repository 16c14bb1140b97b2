import { fillPathParams } from './fill-path-params';

describe('fillPathParams', () => {
  it.each([
    ['a/b', undefined, 'a/b'],
    ['members/:id', 5, 'members/5'],
    ['members/:id/edit', '$&', 'members/$&/edit'],
    ['a/:x/:y_1', { y_1: 2, x: 1 }, 'a/1/2'],
  ])('fills %s with %j', (path, params, filled) => expect(fillPathParams(path, params)).toBe(filled));

  it.each([
    ['a/:x', undefined],
    ['a/:x', { x: 1, y: 2 }],
    ['a/:x/:y', 1],
    ['a', 1],
  ])('refuses %s with %j', (path, params) => expect(() => fillPathParams(path, params)).toThrow('Bad implementation'));

  it('tells what was given and what is needed', () => {
    expect(() => fillPathParams('a/:x/:y', 7)).toThrow(
      "Bad implementation\n Provided param values '7',\n Path requires params ':x,:y'",
    );
  });
});
