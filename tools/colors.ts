import { mkdirSync, writeFileSync } from 'node:fs';
import { importAppCode } from './import-app-code.ts';

/** The app's own colours as a style sheet, so that no start has to work them out. A club's come over them. */
export async function writeColors(folder: string): Promise<void> {
  const { defaultColorSchemeCss } = await importAppCode<{ defaultColorSchemeCss: () => string }>(
    'src/ui-kit/color-scheme/default-color-scheme-css.ts',
  );
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${folder}/colors.css`, defaultColorSchemeCss());
}
