const DRAWING_ELEMENTS = new Set(
  (
    'svg g defs path circle ellipse line polyline polygon rect text tspan ' +
    'linearGradient radialGradient stop clipPath mask'
  ).split(' '),
);

/** Scripts, references to anything outside of the drawing, and styles that could cover the page. */
const HARMFUL_ATTRIBUTE = /^on|href$|^style$/i;

/** Anything but a part of the same drawing would be fetched from wherever it lies; a backslash can hide it. */
const FOREIGN_REFERENCE = /\\|(?:url|src|image|image-set)\((?!\s*["']?#)/i;

/** Keeps what draws, and nothing that a drawing can hold besides. */
export function cleanSvg(markup: string): string {
  const drawing = new DOMParser().parseFromString(markup, 'text/html').querySelector('svg');
  if (!drawing) return '';
  for (const element of [drawing, ...drawing.querySelectorAll('*')]) {
    if (!DRAWING_ELEMENTS.has(element.localName)) element.remove();
    for (const { name, value } of [...element.attributes])
      if (HARMFUL_ATTRIBUTE.test(name) || FOREIGN_REFERENCE.test(value)) element.removeAttribute(name);
  }
  return drawing.outerHTML;
}
