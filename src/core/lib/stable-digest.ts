import { stableJson } from './stable-json';

/** A hexadecimal digest that is the same for equal values, whatever the order of their keys. */
export async function stableDigest(value: unknown): Promise<string> {
  // No page waits for a digest at the start.
  const [{ sha256 }, { bytesToHex, utf8ToBytes }] = await Promise.all([
    import('@noble/hashes/sha2.js'),
    import('@noble/hashes/utils.js'),
  ]);
  return bytesToHex(sha256(utf8ToBytes(stableJson(value)))).slice(0, 40);
}
