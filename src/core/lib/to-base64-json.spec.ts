import { fromBase64Json } from './from-base64-json';
import { toBase64Json } from './to-base64-json';

describe('base64 JSON', () => {
  it('is written without padding, texts as they are', () => {
    expect(toBase64Json('abc')).toBe('YWJj');
    expect(toBase64Json('a')).toBe('YQ');
  });

  it('brings back what was written', () => {
    const value = { f: ['jméno'], v: '🙂', n: [1, null] };
    expect(fromBase64Json(toBase64Json(value))).toEqual(value);
  });

  it.each(['*', 'YWJj'])('refuses %s', (text) => expect(() => fromBase64Json(text)).toThrow());
});
