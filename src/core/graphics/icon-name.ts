import type icons from './icons.json';

/** An icon of the set, which `icons.json` names, or a drawing of our own in public/assets/graphics/icons. */
export type IconName = keyof typeof icons | 'app-chevron-forward-narrow' | 'app-qor';
