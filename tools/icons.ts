import { copyFileSync, existsSync, globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { importAppCode } from './import-app-code.ts';
import { replaceOnce } from './replace-once.ts';

/** The app's icon names, each with the drawing of the icon set that serves for it. */
const fromIconSet = JSON.parse(readFileSync('src/core/graphics/icons.json', 'utf8')) as Record<string, string>;

/** Drawings of our own lie where they are served. */
const ownDrawings = (folder: 'icons' | 'illustrations') =>
  globSync(`public/assets/graphics/${folder}/*.svg`).map((file) => basename(file, '.svg'));

export const ownIcons = () => new Set(ownDrawings('icons'));
export const ownIllustrations = () => new Set(ownDrawings('illustrations'));

/** One file an icon name, and the set's licence beside them. */
export function writeIcons(folder: string): void {
  mkdirSync(folder, { recursive: true });
  copyFileSync('node_modules/@phosphor-icons/core/LICENSE', `${folder}/LICENSE`);
  for (const [name, drawing] of Object.entries(fromIconSet)) {
    const weight = drawing.slice(drawing.lastIndexOf('-') + 1);
    const svg = readFileSync(new URL(import.meta.resolve(`@phosphor-icons/core/${weight}/${drawing}.svg`)), 'utf8');
    // The set paints in the text colour; here the element around the drawing decides.
    writeFileSync(`${folder}/${name}.svg`, replaceOnce(svg, ' fill="currentColor"', ''));
  }
}

/** What the first pages show, in one file. The icons have to be there. */
export async function writeFirstDrawings(folder: string): Promise<void> {
  const { FIRST_DRAWINGS } = await importAppCode<{ FIRST_DRAWINGS: Record<string, readonly string[]> }>(
    'src/core/graphics/first-drawings.ts',
  );
  const paths = Object.entries(FIRST_DRAWINGS).flatMap(([kind, names]) => names.map((name) => `${kind}/${name}`));
  const markupOf = (path: string): string => {
    const [file] = [folder, 'public/assets/graphics'].map((base) => `${base}/${path}.svg`).filter(existsSync);
    return readFileSync(file, 'utf8').trim();
  };
  writeFileSync(
    `${folder}/first.json`,
    JSON.stringify(Object.fromEntries(paths.map((path) => [path, markupOf(path)]))),
  );
}
