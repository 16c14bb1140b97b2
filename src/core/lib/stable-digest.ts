import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { stableJson } from './stable-json';

/** A hexadecimal digest that is the same for equal values, whatever the order of their keys. */
export function stableDigest(value: unknown): string {
  return bytesToHex(sha256(utf8ToBytes(stableJson(value)))).slice(0, 40);
}
