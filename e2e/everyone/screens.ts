import { readdirSync } from 'node:fs';
import type { Walks } from './walk.ts';

const FOLDER = new URL('walks/', import.meta.url);

/** Every screen of the app: any file in `walks/` that exports `walks` joins in. */
export const WALKS: Walks = {};
for (const file of readdirSync(FOLDER)) {
  const { walks } = (await import(new URL(file, FOLDER).href)) as { walks: Walks };
  Object.assign(WALKS, walks);
}
