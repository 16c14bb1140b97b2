/** Attacks that drawings have carried, by what they try. Tests and the gallery show them harmless. */
export const HOSTILE_SVG: Readonly<Record<string, string>> = {
  'a script': '<script>alert(1)</script>',
  'an event handler': '<path onload="alert(1)" onclick="alert(1)" d="M0 0"/>',
  'embedded content': '<foreignObject><iframe src="javascript:alert(1)"></iframe></foreignObject>',
  'a script address': '<a href="javascript:alert(1)"><path d="M0 0"/></a>',
  'a disguised script address': '<a xlink:href="java&#9;script:alert(1)"><path d="M0 0"/></a>',
  'an animated address': '<a><animate attributeName="href" values="javascript:alert(1)"/><path d="M0 0"/></a>',
  'a reference to another file': '<use href="data:image/svg+xml;base64,PHN2Zy8+#x"/>',
  'a colour from elsewhere': '<path fill="url(https://evil.example/a.svg#x)" d="M0 0"/>',
  'a disguised colour from elsewhere': '<path fill="\\75rl(https://evil.example/b.svg#x)" d="M0 0"/>',
  'a mask from elsewhere': '<g mask="image-set(\'https://evil.example/c.png\' 1x)"><path d="M0 0"/></g>',
  'a style sheet for the whole page': '<style>body { display: none }</style>',
};
