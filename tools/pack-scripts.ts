import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, isAbsolute, join, resolve } from 'node:path';
import { type ChunkingContext, type OutputChunk, rolldown } from 'rolldown';
import { replaceOnce } from './replace-once.ts';

/** The browser fetches and compiles that many files side by side; more would only cost requests. */
const FILES = 4;

/** What most starts end in: the elements of the page. The app fetches them while the gateway still answers. */
const FIRST_PAGE = ['qor-club-segment-layout', 'qor-dashboard-page'];

/** What the tabs open with. The app fetches it as soon as the first page stands. */
const TABS = [
  'qor-teams-index-page',
  'qor-events-index-page',
  'qor-inbox-layout',
  'qor-notifications-index-page',
  'qor-profile-settings-page',
  'qor-touch-post-searchbar',
  'qor-touch-tabs',
  'qor-touch-entity-list',
];

/** Bytes. What the start may ask for later comes with it when it is smaller and no element: those come with their page. */
const WORTH_A_REQUEST = 3000;
const ELEMENT = /(ɵ|\\u0275)cmp=/;

/**
 * Browsers that know this line compile the whole file in the background while it arrives. Else they compile each function
 * when it is first called, and the start, which calls thousands, waits for each.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/**
 * A build that leaves its scripts as they are writes hundreds, one for each set of pages that shares some code. This
 * packs them anew: what the app starts with into a few files of like size, which the index page names, the rest by pages.
 *
 * What it gains, as `npm run bench` measures it: the starter page can be tapped after 1.6 times what a bare page takes, and
 * not after 2.1; a club after 2.7 times, and not after 3.2. Without it both are over their limits. Should the bundler's own
 * files come as close one day, this can go.
 */
export async function packScripts(folder: string): Promise<void> {
  const indexFile = join(folder, 'index.html');
  const index = readFileSync(indexFile, 'utf8');
  const main = /(?<=<script src=")main-[^"]+/.exec(index)?.[0];
  if (!main) throw new Error(`${indexFile} starts no app.`);

  const entry = resolve(folder, main);
  const bundle = await rolldown({ input: entry, preserveEntrySignatures: 'allow-extension' });
  let parts: Map<string, string> | undefined;
  const { output } = await bundle.generate({
    minify: true,
    entryFileNames: 'main-[hash].js',
    chunkFileNames: ({ name }) => `${name.replace(/-[A-Z0-9]{8}$/, '')}-[hash].js`,
    codeSplitting: {
      includeDependenciesRecursively: false,
      groups: [
        {
          debugName: 'start',
          name: (id, context) => (parts ??= divide(entry, context)).get(id) ?? null,
        },
      ],
    },
  });
  await bundle.close();

  const chunks = output.filter((file) => file.type === 'chunk');
  const packed = chunks.filter(({ moduleIds }) => moduleIds.some((id) => parts?.has(id)));
  const start = packed.filter(({ moduleIds }) => moduleIds.some((id) => parts?.get(id)?.startsWith('start')));
  for (const id of chunks.flatMap(({ moduleIds }) => moduleIds)) if (isAbsolute(id)) rmSync(id);
  for (const chunk of chunks)
    writeFileSync(join(folder, chunk.fileName), (packed.includes(chunk) ? COMPILE_AHEAD : '') + chunk.code);
  writeFileSync(indexFile, nameScripts(index, main, start));
}

/** The parts of the start, of the first page and of the tabs, by the modules in them. */
function divide(entry: string, scripts: ChunkingContext): Map<string, string> {
  const start = listModules([entry], scripts);
  const files = readdirSync(dirname(entry))
    .filter((name) => name.endsWith('.js'))
    .map((name) => join(dirname(entry), name));
  const holding = (elements: readonly string[]): string[] =>
    elements.flatMap((element) => {
      const found = files.filter((id) => scripts.getModuleInfo(id)?.code?.includes(`"${element}"`));
      if (!found.length) throw new Error(`No script holds ${element}: name the element that stands in its place.`);
      return found;
    });
  const page = listModules(holding(FIRST_PAGE), scripts, start);
  const tabs = listModules(holding(TABS), scripts, new Map([...start, ...page]));
  return new Map([...cut('start', start), ...cut('page', page), ...cut('tabs', tabs)]);
}

/**
 * Cuts what runs first, in the order in which it runs, into parts of like size. So each part imports only earlier ones; in
 * a circle, code would run before what it needs.
 */
function cut(name: string, modules: ReadonlyMap<string, number>): [string, string][] {
  const partSize = [...modules.values()].reduce((sum, size) => sum + size, 0) / FILES;
  let end = 0;
  return [...modules].map(([id, size]) => {
    end += size;
    return [id, `${name}-${Math.ceil(end / partSize)}`];
  });
}

/** The scripts that run first and their sizes, each behind those that it imports, but for those that are there already. */
function listModules(
  entries: readonly string[],
  scripts: ChunkingContext,
  known: ReadonlyMap<string, number> = new Map(),
): ReadonlyMap<string, number> {
  const modules = new Map<string, number>();
  const visited = new Set<string>(known.keys());
  const read = (id: string) => {
    const { importedIds = [], dynamicallyImportedIds = [], code = '' } = scripts.getModuleInfo(id) ?? {};
    return { imports: importedIds, laterImports: dynamicallyImportedIds, code: code ?? '' };
  };
  const add = (id: string): void => {
    if (visited.has(id)) return;
    visited.add(id);
    const { imports, code } = read(id);
    imports.forEach(add);
    modules.set(id, code.length);
  };
  const isSmall = (id: string): boolean => {
    if (visited.has(id)) return true;
    const { imports, code } = read(id);
    return code.length < WORTH_A_REQUEST && !ELEMENT.test(code) && imports.every(isSmall);
  };

  entries.forEach(add);
  const later = [...modules.keys()].flatMap((id) => read(id).laterImports);
  later.filter(isSmall).forEach(add);
  return modules;
}

function nameScripts(index: string, oldMain: string, start: readonly OutputChunk[]): string {
  const main = start.find(({ isEntry }) => isEntry)?.fileName ?? '';
  const preloads = start.map(({ fileName }) => `<link rel="modulepreload" href="${fileName}">`).join('');
  const bare = index.replaceAll(/<link rel="modulepreload"[^>]*>/g, '');
  return replaceOnce(replaceOnce(bare, '<style>', `${preloads}<style>`), oldMain, main);
}
