import { stableDigest } from './stable-digest';

describe('stableDigest', () => {
  it('is that of the value, whatever the order of its keys', async () => {
    const digest = await stableDigest({ a: 1, b: { c: 2, d: [3, 4] } });
    expect(digest).toMatch(/^[0-9a-f]{40}$/);
    expect(await stableDigest({ b: { d: [3, 4], c: 2 }, a: 1 })).toBe(digest);
    expect(await stableDigest({ a: 1, b: { c: 2, d: [4, 3] } })).not.toBe(digest);
  });
});
