import { type RgbColor, mixColors, parseHexColor, toHexColor } from '@core/values/rgb-color';
import type { ColorPalette } from '@kit/records/color-palette';
import type { ColorScheme } from '@kit/records/color-scheme';
import type { ThemeColor } from '@kit/records/theme-color';
import { COLOR_TYPES, type ColorType } from '@core/values/color-types';
import { dimmed, readableOn, readablePair } from './readable-colors';

const REQUIRES_DARK = '.color-scheme--require-dark';
const REQUIRES_LIGHT = '.color-scheme--require-light';

/**
 * The style sheet that puts a scheme in force for everything under `selector`. Parts that the scheme lacks are left
 * out, so that the colours of the surroundings stay.
 */
export function buildColorSchemeCss(selector: string, { light, dark }: ColorScheme): string {
  const darkDeclarations = dark && `${DARK_MODE} ${paletteBlock(dark, NIGHT)}`;
  return [
    rule(selector, PAGE_COLORS),
    light && lightRules(selector, `${LIGHT_MODE} ${paletteBlock(light, DAY)}`, !!dark),
    darkDeclarations && darkRules(REQUIRES_DARK, selector, darkDeclarations),
    darkDeclarations &&
      `@media (prefers-color-scheme: dark) {
${darkRules(`:not(${REQUIRES_DARK}):not(${REQUIRES_LIGHT})`, selector, darkDeclarations)}
}`,
  ]
    .filter(Boolean)
    .join('\n');
}

/** The selector while the document's root element meets a condition. */
function under(condition: string, selector: string): string {
  return selector === 'html' ? `html${condition}` : `html${condition} ${selector}`;
}

/** Styles that differ in the dark multiply with `--theme-dark`. */
const LIGHT_MODE =
  'color-scheme: light; --theme-dark: 0; --theme-card: var(--ion-color-basic); --theme-card-rgb: var(--ion-color-basic-rgb);';
const DARK_MODE = `color-scheme: dark; --theme-dark: 1; --theme-card: var(--ion-background-color-step-100);
  --theme-card-rgb: var(--ion-background-color-step-100-rgb);
  --bullet-before-after-color: var(--theme-color-medium);
  --transparent-image-background: var(--ion-background-color-step-800);`;

/** The shades that cards have in the dark. */
const CARD_STEPS = [100, 150];

interface Light {
  /** How strongly a quiet surface is tinted with its colour, in percent. */
  tint: number;
  /** The luminance of the club's headers and panels: they are large, and at night a bright one would glare. */
  brightestPanel: number;
}
const DAY: Light = { tint: 8, brightestPanel: 1 };
const NIGHT: Light = { tint: 22, brightestPanel: 0.06 };

const PAGE_COLORS = `
  --ion-background-color: var(--ion-color-basic);
  --ion-background-color-rgb: var(--ion-color-basic-rgb);
  --ion-text-color: var(--ion-color-basic-contrast);
  --ion-text-color-rgb: var(--ion-color-basic-contrast-rgb);
  --theme-soft: var(--ion-background-color-step-50);
  --theme-line: rgba(var(--ion-text-color-rgb), 0.1);
  --theme-card-shadow: 0 1px 2px rgb(0 0 0 / 5%), 0 4px 16px rgb(0 0 0 / calc(7% * (1 - var(--theme-dark))));`;

/** The dark rules take over from the light ones. Without them a dark phone keeps the colours of the surroundings. */
function lightRules(selector: string, declarations: string, hasDarkRules: boolean): string {
  const always = rule(under(`:not(${REQUIRES_DARK})`, selector), declarations);
  if (hasDarkRules) return always;
  return `@media not (prefers-color-scheme: dark) {
${always}
}
${rule(under(REQUIRES_LIGHT, selector), declarations)}`;
}

function darkRules(condition: string, selector: string, declarations: string): string {
  const scope = under(condition, selector);
  const page = (look: string): string => under(condition + look, selector === 'html' ? 'body' : selector);
  return [
    rule(scope, declarations),
    rule(`${scope} ion-modal`, '--ion-backdrop-color: var(--theme-color-basic-contrast);'),
    rule(
      `${scope} ion-checkbox`,
      `--border-color-checked: var(--ion-background-color-step-300);
  --checkbox-background-checked: var(--ion-background-color-step-300);
  --checkmark-color: var(--ion-text-color);`,
    ),
    rule(
      page('.ios'),
      `--ion-item-background: var(--ion-background-color);
  --ion-card-background: var(--ion-background-color-step-100);`,
    ),
    rule(
      `${under(`${condition}.ios`, selector)} ion-modal`,
      `--ion-background-color: var(--ion-background-color-step-100);
  --theme-card: var(--ion-background-color-step-150);
  --theme-card-rgb: var(--ion-background-color-step-150-rgb);
  --ion-toolbar-background: var(--ion-background-color-step-150);
  --ion-toolbar-border-color: var(--ion-background-color-step-250);`,
    ),
    rule(
      page('.md'),
      `--ion-border-color: var(--ion-background-color-step-150);
  --ion-item-background: var(--ion-background-color-step-100);
  --ion-card-background: var(--ion-background-color-step-100);
  --ion-toolbar-background: var(--ion-background-color-step-100);
  --ion-tab-bar-background: var(--ion-background-color-step-100);`,
    ),
  ].join('\n');
}

function paletteBlock(palette: ColorPalette, light: Light): string {
  const surfaces = surfacesOf(palette);
  const backgroundSteps = steps(palette.basic);
  return [
    ...COLOR_TYPES.map((name) => colorVariables(name, palette[name], surfaces, light)),
    ...CARD_STEPS.map((step) => [step, backgroundSteps[step / 50 - 1]] as const)
      .filter(([, color]) => color)
      .map(([step, color]) => `--ion-background-color-step-${step}-rgb: ${color.join(',')};`),
    ...backgroundSteps
      .map(toHexColor)
      .flatMap((color, index, all) => [
        `--ion-background-color-step-${(index + 1) * 50}: ${color};`,
        `--ion-text-color-step-${(index + 1) * 50}: ${all[all.length - 1 - index]};`,
      ]),
  ].join(' ');
}

const SUFFIXES = ['', '-rgb', '-contrast', '-contrast-rgb', '-shade', '-tint', '-highlight', '-translucent-base'];
/** Colours that are safe to read: as text on a page, as a surface, as text on that surface, and as a tint below the text. */
const READABLE_SUFFIXES = ['-text', '-fill', '-on-fill', '-faint'];

function colorVariables(
  name: ColorType,
  color: ThemeColor | null | undefined,
  surfaces: readonly RgbColor[],
  { tint, brightestPanel }: Light,
): string {
  const [base, contrast] = [parseHexColor(color?.base), parseHexColor(color?.contrast)];
  const surface = base && (name === 'primary' ? dimmed(base, brightestPanel) : base);
  const pair = surface && contrast && readablePair(surface, contrast);
  const values: Record<string, string | undefined> = {
    ...(base &&
      color && {
        '': color.baseHex,
        '-rgb': color.baseRgbValues,
        '-shade': color.shade,
        '-tint': color.tint,
        '-highlight': color.highlight,
        '-translucent-base': color.translucentBase,
        '-text': toHexColor(readableOn(textSurfaces(color, base, surfaces, tint), base)),
        '-faint': `rgba(${color.baseRgbValues}, ${tint / 100})`,
      }),
    ...(contrast && color && { '-contrast': color.contrastHex, '-contrast-rgb': color.contrastRgbValues }),
    ...(pair && { '-fill': toHexColor(pair.surface), '-on-fill': toHexColor(pair.text) }),
  };
  return [...SUFFIXES, ...READABLE_SUFFIXES]
    .filter((suffix) => values[suffix])
    .map(
      (suffix) =>
        `--ion-color-${name}${suffix}: ${values[suffix]}; --theme-color-${name}${suffix}: var(--ion-color-${name}${suffix});`,
    )
    .join(' ');
}

/** Everything on which a page puts coloured texts. */
function surfacesOf({ basic, light }: ColorPalette): RgbColor[] {
  return [parseHexColor(basic?.base), parseHexColor(light?.base), steps(basic)[1]].filter((color) => !!color);
}

/** Texts in a colour also stand on its faint version, and on quiet buttons that are tinted with it. */
function textSurfaces(color: ThemeColor, base: RgbColor, surfaces: readonly RgbColor[], tint: number): RgbColor[] {
  const tinted = surfaces.map((surface) => mixColors(surface, base, tint));
  return [parseHexColor(color.translucentBase) ?? base, ...surfaces, ...tinted];
}

/** From the page's background towards its text colour, in nineteen steps of 5 %. */
function steps(basic: ThemeColor | null | undefined): RgbColor[] {
  const [base, contrast] = [parseHexColor(basic?.base), parseHexColor(basic?.contrast)];
  if (!base || !contrast) return [];
  return Array.from({ length: 19 }, (_, index) => mixColors(base, contrast, (index + 1) * 5));
}

/** What an element in one of the colours takes from the scheme around it, whichever that is. */
export function buildAtomCss(): string {
  const ofText =
    '--atom-color: var(--theme-color-basic-contrast); --atom-color-text: var(--theme-color-basic-contrast);';
  return [...COLOR_TYPES.map(atomRule), rule('.atom-color-text', ofText)].join('\n');
}

function atomRule(name: ColorType): string {
  const declarations = [...SUFFIXES, ...READABLE_SUFFIXES].map(
    (suffix) => `--atom-color${suffix}: var(--theme-color-${name}${suffix});`,
  );
  return rule(`.atom-color-${name}`, declarations.join(' '));
}

function rule(selector: string, declarations: string): string {
  return `${selector} { ${declarations.trim()} }`;
}
