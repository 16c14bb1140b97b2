/** Pictures of a match, drawn like the other scenes. */
interface Shirts {
  home: string;
  away: string;
}

interface Pose {
  /** Degrees; 90 lies in the air. */
  lean?: number;
  arms?: 'down' | 'up';
  size?: number;
}

const SKINS = ['#F1C09A', '#8A5A3C', '#C98B5E', '#F7D3B5', '#6B4128'];

const photo = (sky: string, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 500" width="1600" height="1000"><path fill="${sky}" d="M0 0h800v500H0z"/>${content}</svg>`;

const pitch = (horizon: number): string =>
  `<path d="M0 ${horizon}h800v500H0z" fill="#3F8F4B"/>${[0, 2, 4]
    .map((stripe) => `<path d="M0 ${horizon + 20 + stripe * 45}h800v45H0z" fill="#4A9C56"/>`)
    .join('')}`;

/** Heads in rows, some with scarves. */
const crowd = ({ home }: Shirts): string =>
  Array.from({ length: 96 }, (_, index) => {
    const [column, row] = [index % 32, Math.floor(index / 32)];
    const [x, y] = [12 + column * 25 + (row % 2) * 12, 108 + row * 30];
    const shirt = (index * 7) % 5 < 3 ? home : ['#39424F', '#B9C2CC', '#7C5A46'][index % 3];
    return `<path d="M${x - 11} ${y + 34}q0-22 11-22t11 22z" fill="${shirt}"/><circle cx="${x}" cy="${y + 6}" r="7" fill="${SKINS[(index * 3) % 5]}"/>`;
  }).join('');

function player(x: number, y: number, shirt: string, skin: number, { lean = 0, arms = 'down', size = 2 }: Pose = {}) {
  const hands =
    arms === 'up' ? 'M-12 6l-8-22 5-2 9 20zM12 6l8-22-5-2-9 20z' : 'M-12 6l-10 18 5 3 9-15zM12 6l10 18-5 3-9-15z';
  return `<g transform="translate(${x} ${y}) rotate(${lean}) scale(${size})"><path d="M-6 28l-11 16-6 14 7 2 7-14 9-12 6 14 2 16h7l-1-18-6-18z" fill="#1F2530"/><path d="${hands}" fill="${SKINS[skin % 5]}"/><path d="M-12 3q12-7 24 0l-2 27h-20z" fill="${shirt}"/><path d="M-12 3q12-7 24 0l-2 4q-10-5-20 0z" fill="#fff" opacity=".35"/><circle cy="-8" r="9" fill="${SKINS[skin % 5]}"/><path d="M-9-9a9 9 0 0 1 18 0q-9-6-18 0z" fill="#2B1B14"/></g>`;
}

const ball = (x: number, y: number, radius: number): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff"/><path transform="translate(${x} ${y}) scale(${radius / 20})" d="m0-8 8 6-3 9H-5l-3-9z" fill="#20242C"/>`;

const net = (x: number, y: number, width: number, height: number): string =>
  `<g stroke="#fff" opacity=".55" stroke-width="1.5">${Array.from({ length: Math.floor(width / 18) }, (_, index) => `<path d="M${x + index * 18} ${y}v${height}"/>`).join('')}${Array.from({ length: Math.floor(height / 18) }, (_, index) => `<path d="M${x} ${y + index * 18}h${width}"/>`).join('')}</g><path d="M${x} ${y + height}V${y}h${width}v${height}" fill="none" stroke="#fff" stroke-width="9"/>`;

export const MATCH_PHOTOS: readonly ((shirts: Shirts) => string)[] = [
  // The run down the wing
  (s) =>
    photo(
      '#A9D3EC',
      `${crowd(s)}${pitch(210)}${player(330, 250, s.home, 1, { lean: 12, size: 3.2 })}${player(560, 262, s.away, 3, { lean: -8, size: 2.8 })}${ball(452, 430, 20)}`,
    ),
  // Up for the header
  (s) =>
    photo(
      '#BFDDF0',
      `${pitch(300)}${player(380, 160, s.home, 4, { lean: -10, size: 3.6 })}${player(520, 215, s.away, 0, { size: 3.4 })}${ball(330, 60, 26)}`,
    ),
  // The save
  (s) =>
    photo(
      '#9CC6DE',
      `${crowd(s)}${pitch(230)}${net(120, 110, 560, 230)}${player(390, 250, '#F2B134', 3, { lean: -72, arms: 'up', size: 3.2 })}${ball(205, 190, 22)}`,
    ),
  // Three to two
  (s) =>
    photo(
      '#A9D3EC',
      `${pitch(260)}${net(150, 60, 500, 270)}${ball(520, 150, 24)}${player(210, 290, s.away, 0, { lean: 60, size: 2.8 })}${player(640, 250, s.home, 2, { arms: 'up', size: 3.2 })}`,
    ),
  // All in one heap
  (s) =>
    photo(
      '#F6C48A',
      `${crowd(s)}${pitch(220)}${[180, 290, 400, 510, 620].map((x, index) => player(x, 240 + (index % 2) * 22, s.home, index, { arms: 'up', lean: (index - 2) * -7, size: 3 })).join('')}`,
    ),
  // Half-time
  (s) =>
    photo(
      '#DCE9EF',
      `${pitch(240)}<path d="M90 330h620v22H90zM130 352h16v80h-16zm524 0h16v80h-16z" fill="#8A5A3C"/>${[170, 280, 400, 520, 630].map((x, index) => player(x, 232, s.home, index + 1, { size: 2.3 })).join('')}<g fill="#F39A2B">${[210, 330, 455, 575].map((x) => `<circle cx="${x}" cy="320" r="13"/>`).join('')}</g>`,
    ),
  // The corner
  (s) =>
    photo(
      '#B4D7EA',
      `${crowd(s)}${pitch(210)}<path d="M0 470h800M90 500 240 210" stroke="#fff" stroke-width="7"/><path d="M112 440V270" stroke="#F7F2E4" stroke-width="7"/><path d="m115 270 62 20-62 22z" fill="${s.home}"/>${player(290, 260, s.home, 0, { lean: 18, size: 3 })}${ball(200, 448, 18)}`,
    ),
  // The scoreboard
  (s) =>
    photo(
      '#2A3550',
      `<circle cx="680" cy="80" r="120" fill="#FFF4CF" opacity=".12"/><path d="M140 110h520v230H140z" fill="#10151D" stroke="#56637A" stroke-width="12"/><path d="M180 150h120v26H180z" fill="${s.home}"/><path d="M500 150h120v26H500z" fill="${s.away}"/><g fill="#F7C948" font-family="monospace" font-size="130" font-weight="700" text-anchor="middle"><text x="240" y="305">3</text><text x="400" y="292">:</text><text x="560" y="305">2</text></g><path d="M230 346v154m340-154v154" stroke="#56637A" stroke-width="14"/>`,
    ),
  // What the pitch was like
  () =>
    photo(
      '#6E7F5A',
      `<path d="M0 330h800v170H0z" fill="#5A4634"/>${[250, 470].map((x) => `<g transform="translate(${x} 220)"><path d="M0 0h74v86q70 10 92 52v24H0z" fill="#1F2530"/><path d="M0 112h166v24H0z" fill="#7B5E45"/><path d="M18 30h44M18 48h46M20 66h50" stroke="#fff" stroke-width="6"/><path d="M4 162h20v12H4zm44 0h20v12H48zm46 0h20v12H94zm44 0h20v12h-20z" fill="#D9DDE2"/></g>`).join('')}<g fill="#7B5E45">${Array.from({ length: 26 }, (_, index) => `<circle cx="${(index * 131) % 800}" cy="${(index * 71) % 460}" r="${3 + (index % 6)}"/>`).join('')}</g>`,
    ),
];
