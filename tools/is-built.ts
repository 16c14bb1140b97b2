import { globSync, statSync } from 'node:fs';

/** Everything that a build reads. Folders count too: they change with every file that comes or goes. */
const SOURCES = ['{src,public,tools}/**', '*.json', 'node_modules/.package-lock.json'];

const changedAt = (file: string): number => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** Whether a build still is what its sources say. Its index page bears the time at which the build began. */
export function isBuilt(folder: string): boolean {
  const builtAt = changedAt(`${folder}/index.html`);
  return builtAt > 0 && globSync(SOURCES).every((file) => changedAt(file) < builtAt);
}
