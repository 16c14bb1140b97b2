import { buildAtomCss, buildColorSchemeCss } from './build-color-scheme-css';
import { defaultColorScheme } from './default-color-scheme';

/** For the build, which puts it into the app's style sheet. */
export const defaultColorSchemeCss = (): string =>
  [buildColorSchemeCss('html', defaultColorScheme), buildAtomCss()].join('\n');
