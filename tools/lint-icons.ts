import { readFileSync } from 'node:fs';
import { ownIcons, ownIllustrations } from './icons.ts';

/** The compiler knows each icon by its type. This compares the types with the drawings that are there. */
const TYPES = {
  'src/core/graphics/icon-name.ts': ownIcons(),
  'src/core/graphics/illustration-name.ts': ownIllustrations(),
};

for (const [file, drawn] of Object.entries(TYPES)) {
  const [, type = ''] = /^export type \w+ =([^;]*);/m.exec(readFileSync(file, 'utf8')) ?? [];
  const named = new Set([...type.matchAll(/'([^']+)'/g)].map(([, name]) => name));
  for (const name of named) if (!drawn.has(name)) report(`${file}: no drawing for "${name}"`);
  for (const name of drawn) if (!named.has(name)) report(`${file}: "${name}" is missing`);
}

function report(problem: string): void {
  console.error(problem);
  process.exitCode = 1;
}
