import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, resolve } from 'node:path';
import { Answer, bytes } from './answer.ts';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Built files carry a digest of their content in the name: they never change. */
const HASHED = /^\/(media\/)?[\w-]+-[\w-]{8}\.\w+$/;

const NOTHING_BUILT = `<!doctype html><meta charset="utf-8"><title>Nothing built yet</title>
<body style="font:18px/1.5 system-ui;max-width:32em;margin:15vh auto;padding:0 1em">
<h1>The gateway runs, the app isn’t built yet</h1><p><code>npm start</code> builds it and starts the gateway again.</p>`;

/** Kept as long as they don't change on the disk: an answer is compressed once per content. */
const contents = new Map<string, { changed: number; content: Buffer }>();

/** A file of the built app. Addresses of the app's own pages all give its index page. */
export async function appFile(folder: string, path: string): Promise<Answer> {
  const name = normalize(decodeURIComponent(path));
  const isPage = !extname(name) || name.startsWith('/in-club') || name.startsWith('/invitation');
  return (
    (isPage ? undefined : await read(folder, name)) ??
    (isPage ? await read(folder, '/index.html') : undefined) ??
    (isPage ? bytes(NOTHING_BUILT, TYPES['.html']) : new Answer(404))
  );
}

async function read(folder: string, name: string): Promise<Answer | undefined> {
  const root = resolve(folder);
  const file = join(root, name);
  if (!file.startsWith(root)) return undefined;
  const entry = await stat(file).catch(() => undefined);
  if (!entry?.isFile()) return undefined;
  let known = contents.get(file);
  if (known?.changed !== entry.mtimeMs) {
    known = { changed: entry.mtimeMs, content: await readFile(file) };
    contents.set(file, known);
  }
  return new Answer(200, known.content, {
    'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream',
    'Cache-Control': HASHED.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
}
