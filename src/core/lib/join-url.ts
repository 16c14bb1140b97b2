import type { PathPart } from './join-path';
import { trimChar } from './trim-char';

/** Joins with one "/" between the parts; the first part keeps its beginning, empty parts stay. */
export function joinUrl(...parts: readonly PathPart[]): string {
  return parts
    .map((part, index) => {
      const text = String(part ?? '');
      return index ? trimChar(text, '/') : text.trim().replace(/\/+$/, '');
    })
    .join('/');
}
