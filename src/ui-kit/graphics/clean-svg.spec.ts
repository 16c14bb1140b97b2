import { cleanSvg } from './clean-svg';

const draw = (inside: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8">${inside}</svg>`;

describe('cleanSvg', () => {
  it('keeps everything that draws', () => {
    const drawing = draw(
      '<defs><linearGradient id="g"><stop offset="1" stop-color="#fff"></stop></linearGradient></defs>' +
        '<g opacity=".5" stroke="currentColor"><path fill="url(#g)" d="M0 0h8"></path><circle r="2"></circle></g>',
    );
    expect(cleanSvg(drawing)).toBe(drawing);
  });

  it.each([
    ['a script', '<script>alert(1)</script>'],
    ['an event handler', '<path onload="alert(1)" onclick="alert(1)" d="M0 0"/>'],
    ['embedded content', '<foreignObject><iframe src="javascript:alert(1)"></iframe></foreignObject>'],
    ['a script address', '<a href="javascript:alert(1)"><path d="M0 0"/></a>'],
    ['a disguised script address', '<a xlink:href="java&#9;script:alert(1)"><path d="M0 0"/></a>'],
    ['an animated address', '<a><animate attributeName="href" values="javascript:alert(1)"/><path d="M0 0"/></a>'],
    ['a reference to another file', '<use href="data:image/svg+xml;base64,PHN2Zy8+#x"/>'],
    ['a style sheet for the whole page', '<style>body { display: none }</style>'],
  ])('removes %s', (_, attack) => {
    const cleaned = cleanSvg(draw(attack + '<circle r="2"/>'));
    expect(cleaned).toContain('<circle r="2">');
    expect(cleaned).not.toMatch(/alert|script:|\son\w+=|<(?:script|style|iframe|foreignobject|animate|use|img)/i);
  });
});
