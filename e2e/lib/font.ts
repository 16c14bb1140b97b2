import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { brotliDecompressSync } from 'node:zlib';
import type { Page } from 'playwright-core';

/** The spare browser brings a font along, one of the wider and taller ones. */
const PACKED_FONTS = createRequire(import.meta.url)
  .resolve('@sparticuz/chromium')
  .replace(/build.*/, 'bin/fonts.tar.br');

const FACES = { '100 550': 'OpenSans-Regular.ttf', '551 900': 'OpenSans-Bold.ttf' };

let faces: [weight: string, font: string][] | undefined;

/** Takes the place of the phone's own font, which differs from machine to machine: texts need the same room on each. */
export async function useSameFont(page: Page): Promise<void> {
  faces ??= unpack();
  await page.addInitScript((fonts) => {
    for (const [weight, font] of fonts) {
      const content = Uint8Array.from(atob(font), (character) => character.charCodeAt(0));
      document.fonts.add(new FontFace('Journeys', content, { weight }));
    }
    const style = new CSSStyleSheet();
    style.replaceSync('html { --ion-font-family: Journeys !important }');
    document.adoptedStyleSheets.push(style);
  }, faces);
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
