import { writeColors } from './colors.ts';
import { writeFirstDrawings, writeIcons } from './icons.ts';
import { writeTranslations } from './translations.ts';

/** Writes what is made from sources: assets, which are served under /assets, and a part of the style sheet. */
writeTranslations('.generated/assets/i18n');
writeIcons('.generated/assets/graphics/icons');
await writeFirstDrawings('.generated/assets/graphics');
await writeColors('.generated/styles');
