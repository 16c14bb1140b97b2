/** Pictures as they hang on a team's wall: drawn, so that the repository needs no photo files. */
interface Colors {
  club: string;
  accent: string;
}

const frame = (id: string, from: string, to: string, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 500" width="1600" height="1000"><defs><linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><path fill="url(#${id})" d="M0 0h800v500H0z"/>${content}</svg>`;

const person = (x: number, y: number, size: number, shirt: string, skin = '#8A5A3C'): string =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-7 30l-4 34h7l4-22 5 22h7l-5-34z" fill="#20242C"/><path d="M-13 4q13-8 26 0l3 22-6 2-1 6H-9l-1-6-6-2z" fill="${shirt}"/><circle cy="-8" r="9" fill="${skin}"/><path d="M-9-9a9 9 0 0 1 18 0q-9-5-18 0z" fill="#2B1B14"/></g>`;

const SKINS = ['#F1C09A', '#8A5A3C', '#C98B5E', '#F7D3B5', '#6B4128'];

const team = ({ club }: Colors): string =>
  Array.from({ length: 7 }, (_, i) => person(190 + i * 70, 268, 1.5, club, SKINS[i % 5])).join('') +
  Array.from({ length: 6 }, (_, i) => person(225 + i * 70, 320, 1.6, club, SKINS[(i + 2) % 5])).join('');

const cloud = (x: number, y: number, size = 1): string =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0 30h120a22 22 0 0 0-8-42 34 34 0 0 0-64-10A26 26 0 0 0 8-6 18 18 0 0 0 0 30z" fill="#fff" opacity=".75"/>`;

const ball = (x: number, y: number, r: number): string =>
  `<ellipse cx="${x}" cy="${y + r}" rx="${r}" ry="${r / 4}" opacity=".2"/><circle cx="${x}" cy="${y}" r="${r}" fill="#fff"/><path transform="translate(${x} ${y}) scale(${r / 20})" d="m0-8 8 6-3 9H-5L-8-2zM0-20v8M19-6l-9 3m2 18-5-7m-14 0-5 7m-7-21 9 3" fill="#20242C" stroke="#20242C" stroke-width="2"/>`;

const SCENES: ((colors: Colors) => string)[] = [
  // The team before kick-off
  (colors) =>
    frame(
      'sky',
      '#9FD3F5',
      '#E6F5FC',
      `${cloud(90, 70)}${cloud(560, 50, 1.3)}<path d="M0 210q200-60 400-10t400-20v330H0z" fill="#7DB46C"/><path d="M0 262h800v238H0z" fill="#4C9A52"/><path d="M0 300h800v50H0zm0 100h800v50H0z" fill="#56A65C"/><path d="M60 262v-92h200v92" fill="none" stroke="#fff" stroke-width="8"/>${team(colors)}${ball(600, 450, 22)}`,
    ),
  // Training in the evening sun
  ({ club, accent }) =>
    frame(
      'dusk',
      '#F9B16E',
      '#FBE3C0',
      `<circle cx="600" cy="190" r="60" fill="#FFF3D6"/><path d="M0 250q160-70 330-30t470-10v290H0z" fill="#7C8F5B"/><path d="M0 290h800v210H0z" fill="#54793F"/><g fill="${accent}">${[120, 230, 340, 450, 560].map((x, i) => `<path d="m${x} ${430 - i * 14} 14-38 14 38z"/>`).join('')}</g>${person(300, 290, 2, club, SKINS[0])}${person(470, 300, 1.7, accent, SKINS[1])}${ball(385, 400, 18)}`,
    ),
  // The cup
  ({ club, accent }) =>
    frame(
      'hall',
      club,
      '#10151D',
      `<g fill="${accent}" opacity=".9">${Array.from({ length: 40 }, (_, i) => `<path transform="translate(${(i * 137) % 800} ${(i * 89) % 480}) rotate(${i * 37})" d="M0 0h12v6H0z"/>`).join('')}</g><path d="M310 120h180v70q0 90-90 100-90-10-90-100z" fill="#F2C14E"/><path d="M310 140h-50q0 90 70 100m160-100h50q0 90-70 100" fill="none" stroke="#F2C14E" stroke-width="16"/><path d="M385 285h30v60h-30z" fill="#D9A538"/><path d="M330 345h140v40H330z" fill="#2A2F3A"/><path d="M340 130h24v60q0 50 26 78-50-18-50-88z" fill="#fff" opacity=".4"/>`,
    ),
  // On the track
  ({ club, accent }) =>
    frame(
      'track',
      '#BFE0F2',
      '#F3FAFD',
      `${cloud(300, 60)}<path d="m0 250 200-120 160 90 180-130 260 160z" fill="#7FA48A"/><path d="M0 250h800v250H0z" fill="#C65A3A"/><g stroke="#fff" stroke-width="5" opacity=".85"><path d="M400 250 120 500M400 250l-90 250m90-250 90 250m-90-250 280 250"/></g>${person(250, 300, 1.9, club, SKINS[2])}${person(400, 280, 1.6, accent, SKINS[4])}${person(545, 305, 1.9, club, SKINS[3])}`,
    ),
  // The clubhouse
  ({ club, accent }) =>
    frame(
      'morning',
      '#CFE7F5',
      '#FDF6E8',
      `${cloud(520, 50)}<path d="M0 360h800v140H0z" fill="#83B56E"/><path d="M180 200h440v170H180z" fill="#FBF4E6"/><path d="m150 206 250-106 250 106z" fill="${club}"/><g fill="#8FC1DC" stroke="#fff" stroke-width="8"><path d="M220 240h80v60h-80zm280 0h80v60h-80z"/></g><path d="M360 250h80v120h-80z" fill="${accent}"/><path d="M640 370V150" stroke="#5A4634" stroke-width="8"/><path d="M644 152h90v54h-90z" fill="${accent}"/><path d="M340 500q30-80 30-130h60q0 50 50 130z" fill="#E6D3AE"/>`,
    ),
  // Camp in the hills
  ({ club, accent }) =>
    frame(
      'camp',
      '#2C3E63',
      '#F2A97E',
      `<g fill="#fff">${Array.from({ length: 30 }, (_, i) => `<circle cx="${(i * 211) % 800}" cy="${(i * 53) % 170}" r="${1 + (i % 3)}"/>`).join('')}</g><path d="m0 330 180-170 130 110 150-160 340 230v160H0z" fill="#3B4F5E"/><path d="M0 370q400-60 800 0v130H0z" fill="#2E4A3A"/><path d="m180 430 90-130 90 130z" fill="${club}"/><path d="m270 300 28 130h-56z" fill="#F6D9A8"/><path d="m470 440 80-114 80 114z" fill="${accent}"/><path d="m550 326 24 114h-48z" fill="#F6D9A8"/><path d="M410 440q-24-30 0-64 6 20 16 24 2-16-2-28 30 30 14 68z" fill="#FFB84D"/>`,
    ),
];

export const SCENE_COUNT = SCENES.length;
export const scene = (index: number, colors: Colors): string => SCENES[index % SCENE_COUNT](colors);
