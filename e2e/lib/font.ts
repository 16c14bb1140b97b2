import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { brotliDecompressSync } from 'node:zlib';
import type { Page } from 'playwright-core';

/** The first font that the app asks for; without this, each machine has another one in its place. */
const FAMILY = 'Roboto';

/** The spare browser brings a font along, one of the wider and taller ones. */
const PACKED_FONTS = createRequire(import.meta.url)
  .resolve('@sparticuz/chromium')
  .replace(/build.*/, 'bin/fonts.tar.br');

const FACES = { '100 550': 'OpenSans-Regular.ttf', '551 900': 'OpenSans-Bold.ttf' };

let faces: [weight: string, font: string][] | undefined;

/** Texts take the same room on every machine. */
export async function useSameFont(page: Page): Promise<void> {
  faces ??= unpack();
  await page.addInitScript(
    ([family, fonts]) => {
      for (const [weight, font] of fonts) {
        const content = Uint8Array.from(atob(font), (character) => character.charCodeAt(0));
        document.fonts.add(new FontFace(family, content, { weight }));
      }
    },
    [FAMILY, faces] as const,
  );
}

/** In a tar archive each file follows its name and, 124 bytes later, its size. */
function unpack(): [string, string][] {
  const archive = brotliDecompressSync(readFileSync(PACKED_FONTS));
  return Object.entries(FACES).map(([weight, name]) => {
    const header = archive.lastIndexOf('\0', archive.indexOf(name)) + 1;
    const size = parseInt(archive.toString('latin1', header + 124, header + 135), 8);
    return [weight, archive.subarray(header + 512, header + 512 + size).toString('base64')];
  });
}
