import { readability } from '@ctrl/tinycolor';
import { ColorScheme } from '@kit/records/color-scheme';
import { buildColorSchemeCss } from './build-color-scheme-css';
import { COLOR_TYPES } from '@core/values/color-types';
import { defaultColorScheme } from './default-color-scheme';

/** The values of a rule's own declarations, by name. */
function declarationsOf(css: string, selector: string): Record<string, string> {
  const start = css.indexOf(`${selector} {`);
  const block = css.slice(css.indexOf('{', start) + 1, css.indexOf('}', start));
  const entries = [...block.matchAll(/([\w-]+):\s*([^;]+);/g)].map(([, name, value]) => [name, value]);
  return Object.fromEntries(entries) as Record<string, string>;
}

const LIGHT = ':not(.color-scheme--require-dark)';
const DARK = '.color-scheme--require-dark';

describe('buildColorSchemeCss', () => {
  it('derives the variants of a colour', () => {
    const light = declarationsOf(buildColorSchemeCss('html', defaultColorScheme), `html${LIGHT}`);
    expect(light).toMatchObject({
      '--ion-color-primary': '#1d1d1d',
      '--ion-color-primary-rgb': '29, 29, 29',
      '--ion-color-primary-shade': '#1a1a1a',
      '--ion-color-primary-tint': '#383838',
      '--ion-color-primary-highlight': '#4a4a4a',
      '--ion-color-primary-translucent-base': '#e8e8e8',
      '--theme-color-primary-shade': 'var(--ion-color-primary-shade)',
      '--ion-background-color-step-50': '#f4f4f4',
      '--ion-background-color-step-500': '#8c8c8c',
      '--ion-background-color-step-950': '#252525',
      '--ion-text-color-step-50': '#252525',
    });
  });

  it('scopes a scheme to one element in both modes', () => {
    const css = buildColorSchemeCss('[data-club-theme="abcde"]', defaultColorScheme);
    expect(declarationsOf(css, `html${DARK} [data-club-theme="abcde"]`)['--ion-color-basic']).toBe('#1c1b1d');
    expect(css).toContain(
      '@media (prefers-color-scheme: dark) {\nhtml:not(.color-scheme--require-dark):not(.color-scheme--require-light) [data-club-theme="abcde"] {',
    );
    expect(css).not.toMatch(/html\S* \{/);
  });

  it('leaves out what a scheme lacks, and whatever is no colour', () => {
    const css = buildColorSchemeCss(
      'html',
      new ColorScheme({ light: { primary: { base: 'red; } body { display: none', contrast: '#fff' } } }),
    );
    const light = declarationsOf(css, `html${LIGHT}`);
    expect(Object.keys(light).filter((name) => name.startsWith('--ion'))).toEqual([
      '--ion-color-primary-contrast',
      '--ion-color-primary-contrast-rgb',
    ]);
    expect(css).not.toContain('display: none');
    expect(css).not.toContain(`html${DARK}`);
  });

  it('keeps the light colours of a scheme without dark ones from a dark phone', () => {
    const css = buildColorSchemeCss('[data-club-theme="abcde"]', new ColorScheme({ light: defaultColorScheme.light }));
    expect(css).toContain('@media not (prefers-color-scheme: dark) {\nhtml:not(.color-scheme--require-dark) [');
    expect(css).toContain('\nhtml.color-scheme--require-light [');
  });

  it("dims a club's bright headers at night, and turns the text on them over", () => {
    const primary = { base: '#5bb0e8', contrast: '#04233d' };
    const { light, dark } = defaultColorScheme;
    const css = buildColorSchemeCss(
      'html',
      new ColorScheme({ light: { ...light, primary }, dark: { ...dark, primary } }),
    );
    const [day, night] = [LIGHT, DARK].map((mode) => declarationsOf(css, `html${mode}`));
    expect([day['--ion-color-primary-fill'], day['--ion-color-primary-on-fill']]).toEqual(['#5bb0e8', '#04233d']);
    expect(readability(night['--ion-color-primary-fill'], '#000000')).toBeLessThan(2.3);
    expect(readability(night['--ion-color-primary-fill'], night['--ion-color-primary-on-fill'])).toBeGreaterThan(4.5);
  });

  const unlucky = { base: '#fff14a', contrast: '#fffde0' };
  it.each([
    ['default', defaultColorScheme],
    [
      'unlucky',
      new ColorScheme({
        light: { ...defaultColorScheme.light, primary: unlucky, secondary: unlucky, tertiary: { ...unlucky } },
        dark: { ...defaultColorScheme.dark, primary: { base: '#101030', contrast: '#303030' }, secondary: unlucky },
      }),
    ],
  ])('gives readable texts in the %s colours', (_, scheme) => {
    const css = buildColorSchemeCss('html', scheme);
    for (const selector of [`html${LIGHT}`, `html${DARK}`]) {
      const values = declarationsOf(css, selector);
      for (const name of COLOR_TYPES) {
        const color = (suffix: string): string => values[`--ion-color-${name}${suffix}`];
        expect(readability(color('-fill'), color('-on-fill')), `${selector} ${name} fill`).toBeGreaterThanOrEqual(4.5);
        for (const surface of [values['--ion-color-basic'], values['--ion-color-light'], color('-translucent-base')]) {
          expect(readability(color('-text'), surface), `${selector} ${name} on ${surface}`).toBeGreaterThanOrEqual(4.5);
        }
      }
    }
  });
});
