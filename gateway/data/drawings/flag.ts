const WIDTH = 60;
const HEIGHT = 40;

/**
 * A flag from its description: stripes ("h" or "v" and their colours), a Nordic "cross", or one of the two that need
 * their own drawing; then perhaps an emblem with its colour. Small pictures: they show the gist, not every lion.
 */
export function flag(description: string): string {
  const [kind, ...rest] = description.split(' ');
  const colors = rest.filter((part) => part.startsWith('#'));
  const emblem = rest.find((part) => EMBLEMS[part]);
  const emblemColor = emblem ? (colors.pop() ?? '#000') : '';
  const content = FLAGS[kind](colors) + (emblem ? EMBLEMS[emblem](emblemColor) : '');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}">${content}</svg>`;
}

const box = (x: number, y: number, width: number, height: number, color: string): string =>
  `<path fill="${color}" d="M${x} ${y}h${width}v${height}H${x}z"/>`;

const stripes = (colors: string[], isVertical: boolean): string =>
  colors
    .map((color, index) => {
      const size = (isVertical ? WIDTH : HEIGHT) / colors.length;
      return isVertical ? box(index * size, 0, size, HEIGHT, color) : box(0, index * size, WIDTH, size, color);
    })
    .join('');

const FLAGS: Record<string, (colors: string[]) => string> = {
  h: (colors) => stripes(colors, false),
  v: (colors) => stripes(colors, true),
  cross: ([ground, outer, inner]) =>
    box(0, 0, WIDTH, HEIGHT, ground) +
    box(16, 0, 10, HEIGHT, outer) +
    box(0, 15, WIDTH, 10, outer) +
    (inner ? box(18.5, 0, 5, HEIGHT, inner) + box(0, 17.5, WIDTH, 5, inner) : ''),
  union: () =>
    `${box(0, 0, WIDTH, HEIGHT, '#012169')}<path d="m0 0 60 40m0-40L0 40" stroke="#fff" stroke-width="8"/><path d="m0 0 60 40m0-40L0 40" stroke="#c8102e" stroke-width="3"/>${box(23, 0, 14, HEIGHT, '#fff')}${box(0, 13, WIDTH, 14, '#fff')}${box(26, 0, 8, HEIGHT, '#c8102e')}${box(0, 16, WIDTH, 8, '#c8102e')}`,
  stars: () =>
    stripes(
      Array.from({ length: 13 }, (_, index) => (index % 2 ? '#fff' : '#b22234')),
      false,
    ) +
    box(0, 0, 26, 21.5, '#3c3b6e') +
    [4, 10, 16, 22]
      .flatMap((x) => [4, 10.5, 17].map((y) => `<circle cx="${x}" cy="${y}" r="1.3" fill="#fff"/>`))
      .join(''),
};

const EMBLEMS: Record<string, (color: string) => string> = {
  disc: (color) => `<circle cx="30" cy="20" r="9" fill="${color}"/>`,
  star: (color) =>
    `<path fill="${color}" d="m30 9 2.6 7.9h8.3l-6.7 4.9 2.5 7.9-6.7-4.9-6.7 4.9 2.5-7.9-6.7-4.9h8.3z"/>`,
  plus: (color) => box(26, 8, 8, 24, color) + box(18, 16, 24, 8, color),
  wedge: (color) => `<path fill="${color}" d="m0 0 30 20L0 40z"/>`,
  shield: (color) => `<path fill="${color}" stroke="#fff" stroke-width="1.5" d="M14 10h14v11q0 7-7 10-7-3-7-10z"/>`,
};
