import { classNames } from './class-names';

describe('classNames', () => {
  it('lists texts and the keys of what is true', () => {
    expect(classNames('a', { b: true, c: 0, d: 'x' }, null, false, true, '', undefined)).toBe('a b d');
  });
});
