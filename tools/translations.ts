import { globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';

export const LANGUAGES = ['cs', 'de', 'en', 'pl', 'ru', 'sk', 'sl'] as const;
export type Language = (typeof LANGUAGES)[number];
export type Texts = Record<Language, string>;

export type Entry = Texts & { file: string };

/** All texts of the app by key. Each area keeps its own file under src/i18n: a text stands beside its translations. */
export function readTranslations(onDouble: (key: string, files: string) => void = () => undefined): Map<string, Entry> {
  const texts = new Map<string, Entry>();
  for (const file of globSync('src/i18n/*.json').sort()) {
    const area = JSON.parse(readFileSync(file, 'utf8')) as Record<string, Texts>;
    for (const [key, entry] of Object.entries(area)) {
      const known = texts.get(key);
      if (known) onDouble(key, `${known.file} and ${file}`);
      else texts.set(key, { ...entry, file });
    }
  }
  return texts;
}

/** One flat file a language, as the app loads them. */
export function writeTranslations(folder: string): void {
  const texts = [...readTranslations()].sort(([a], [b]) => (a < b ? -1 : 1));
  mkdirSync(folder, { recursive: true });
  for (const language of LANGUAGES) {
    const entries = Object.fromEntries(texts.map(([key, entry]) => [key, entry[language]]));
    writeFileSync(`${folder}/${language}.json`, JSON.stringify(entries));
  }
}
