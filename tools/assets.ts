import { writeColors } from './colors.ts';
import { writeIcons } from './icons.ts';
import { writeTranslations } from './translations.ts';

/** Writes what is made from sources: assets, which are served under /assets, and a part of the style sheet. */
writeTranslations('.generated/assets/i18n');
writeIcons('.generated/assets/graphics/icons');
await writeColors('.generated/styles');
