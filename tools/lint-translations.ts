import { globSync, readFileSync } from 'node:fs';
import { type Message, parseMessage } from '../src/core/i18n/parse-message.ts';
import { LANGUAGES, type Language, readTranslations } from './translations.ts';

/**
 * Every key in the code has a text, every text parses in its language with that language's plural forms, placeholders
 * agree with the English text, and no text is left over.
 */
const problems: string[] = [];
const texts = readTranslations((key, files) => problems.push(`${key} stands in ${files}`));
const code = globSync('src/**/*.{ts,html}', { exclude: ['src/**/*.spec.ts'] }).map((file) =>
  readFileSync(file, 'utf8'),
);

const KEY = /(['"`])((?:modules\.|(?:shared|tarnfold(?:_member_app)?)[./])(?:[\w./-]|\$\{[^}]*\})+)\1/g;
const literals = new Set(code.flatMap((source) => [...source.matchAll(KEY)].map((match) => match[2])));
const patterns: RegExp[] = [];
for (const literal of literals) {
  if (literal.includes('${')) patterns.push(toPattern(literal));
  else if (!texts.has(literal)) problems.push(`no text for ${literal}`);
}

for (const [key, entry] of texts) {
  if (!literals.has(key) && !patterns.some((pattern) => pattern.test(key)))
    problems.push(`nothing uses ${key} (${entry.file})`);
  const expected = describe(entry.en, 'en', key);
  for (const language of LANGUAGES) {
    if (!entry[language]) problems.push(`${key} has no text in ${language} (${entry.file})`);
    else if (describe(entry[language], language, key) !== expected) {
      problems.push(`${key} in ${language} has other placeholders than in en: ${expected}`);
    }
  }
}

if (problems.length) {
  console.error(problems.join('\n'));
  console.error(`${problems.length} problems in the translations`);
  process.exit(1);
}
console.log(`${texts.size} texts in ${LANGUAGES.length} languages`);

/** A key that is put together in the code stands for all keys of its form. */
function toPattern(literal: string): RegExp {
  const fixed = literal.split(/\$\{[^}]*\}/).map((part) => part.replace(/[.*+?^$()[\]\\/]/g, '\\$&'));
  return new RegExp(`^${fixed.join('[\\w-]+')}$`);
}

/** The names of a text's placeholders. */
function describe(text: string, language: Language, key: string): string {
  try {
    return [...new Set(placeholders(parseMessage(text), language, key))].sort().join(', ');
  } catch (error) {
    problems.push(`${key} in ${language} doesn't parse: ${String(error)}`);
    return '';
  }
}

function placeholders(message: Message, language: Language, key: string): string[] {
  return message.flatMap((part) => {
    if (typeof part !== 'object') return [];
    if (!('cases' in part)) return [part.name];
    if (part.by === 'plural') checkPlural([...part.cases.keys()], language, key);
    return [part.name, ...[...part.cases.values()].flatMap((inner) => placeholders(inner, language, key))];
  });
}

function checkPlural(forms: readonly string[], language: Language, key: string): void {
  const rules = new Intl.PluralRules(language);
  const needed = new Set(Array.from({ length: 200 }, (_, count) => rules.select(count)));
  const missing = [...needed, 'other'].filter((form) => !forms.includes(form));
  if (missing.length) problems.push(`${key} in ${language} lacks the plural forms ${[...new Set(missing)].join(', ')}`);
}
