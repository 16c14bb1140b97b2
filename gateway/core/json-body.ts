import { Refusal } from './refusal.ts';

export type Body = Record<string, unknown>;

export function readJson(content: Buffer): Body {
  if (!content.length) return {};
  try {
    return JSON.parse(content.toString()) as Body;
  } catch {
    throw new Refusal('BadRequest', { message: 'The body is not JSON.' });
  }
}
