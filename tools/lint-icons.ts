import { globSync, readFileSync } from 'node:fs';
import { iconNames, illustrationNames } from './icons.ts';

/**
 * Every icon and illustration that the code names has a drawing. Names are found where they are given to something
 * called an icon or an illustration, and by endings and beginnings that nothing else has.
 */
const ATTRIBUTE = /[\s[]\w*?([iI]con|[iI]conName|[iI]llustration)(\])?="([^"]*)"/g;
const ASSIGNMENT =
  /\w*?([iI]con|[iI]con_?[nN]ame|[iI]llustration)\??(?:: \w+)?\s*[:=]\s*(?:\{\s*name:\s*)?([^;,={}]*)/g;
const TABLE = /\w*(ICON|ILLUSTRATION)(?:_NAME)?S\b[^=;]*=\s*\{([^}]*)\}/g;
const UNMISTAKABLE = /'((?:notification-type|attendance-type|payment-type|micro)-[\w-]+|[\w-]+-dualtone)'/g;

/** A text that is a value: not one that something is compared with. */
const VALUE = /(?:^|[?:(]|\|\||\?\?)\s*['"]([a-z][a-z0-9-]*)['"]/g;

const drawn = { icon: iconNames(), illustration: illustrationNames() };
const problems = new Set<string>();

for (const file of globSync('src/**/*.{ts,html}', { exclude: ['src/**/*.spec.ts'] })) {
  const source = readFileSync(file, 'utf8');
  const check = (kind: string, name: string) => {
    const set = /illustration/i.test(kind) ? 'illustration' : 'icon';
    if (name && !drawn[set].has(name)) problems.add(`${file}: no drawing for the ${set} ${name}`);
  };
  const checkValues = (kind: string, code: string) => {
    for (const [, name] of code.matchAll(VALUE)) check(kind, name);
  };

  for (const [, kind, isBound, value] of source.matchAll(ATTRIBUTE)) {
    if (isBound) checkValues(kind, value);
    else if (!value.includes('{{')) check(kind, value);
  }
  for (const [, kind, value] of source.matchAll(ASSIGNMENT)) checkValues(kind, value);
  for (const [, kind, values] of source.matchAll(TABLE)) checkValues(kind, values);
  for (const [, name] of source.matchAll(UNMISTAKABLE))
    check(name.endsWith('-dualtone') ? 'illustration' : 'icon', name);
}

if (problems.size) {
  console.error([...problems].join('\n'));
  console.error(
    `${problems.size} names without a drawing. Icons: src/ui-kit/icon/icons.json or public/assets/graphics`,
  );
  process.exit(1);
}
console.log(`${drawn.icon.size} icons and ${drawn.illustration.size} illustrations`);
