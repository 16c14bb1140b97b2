import { writeIcons } from './icons.ts';
import { writeTranslations } from './translations.ts';

/** Writes the assets that are made from sources: they lie under .generated/assets and are served under /assets. */
writeTranslations('.generated/assets/i18n');
writeIcons('.generated/assets/graphics/icons');
