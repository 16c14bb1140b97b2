import { cleanSvg } from './clean-svg';
import { HOSTILE_SVG } from './hostile-svg';

const draw = (inside: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8">${inside}</svg>`;

describe('cleanSvg', () => {
  it('keeps everything that draws', () => {
    const drawing = draw(
      '<defs><linearGradient id="g"><stop offset="1" stop-color="#fff"></stop></linearGradient></defs>' +
        '<g opacity=".5" stroke="currentColor"><path fill="url(#g)" d="M0 0h8"></path><circle r="2"></circle></g>',
    );
    expect(cleanSvg(drawing)).toBe(drawing);
  });

  it.each(Object.entries(HOSTILE_SVG))('removes %s', (_, attack) => {
    const cleaned = cleanSvg(draw(`${attack}<circle r="2"/>`));
    expect(cleaned).toContain('<circle r="2">');
    expect(cleaned).not.toMatch(/alert|evil|script:|\son\w+=|<(?:script|style|iframe|foreignobject|animate|use)/i);
  });
});
