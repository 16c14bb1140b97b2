import { LONG_HAIR, SHORT_HAIR } from './hair.ts';
import { Picker } from './picker.ts';

export interface Sitter {
  id: number;
  age: number;
  gender: string;
  /** The colour of the club's shirt. */
  shirt: string;
}

/** From light to dark; the darker ones go with the first hair colours. */
const SKIN = ['#FBE0CC', '#F7D3B5', '#F1C09A', '#E3A67C', '#C98B5E', '#A66A42', '#7A4A2E'];
const HAIR = ['#1D1D22', '#2B1B14', '#4A2E1F', '#6E4427', '#9A6234', '#C98F45', '#E0B565', '#B4512A'];
const WALLS = [
  ['#DCEBFA', '#B7D3F0'],
  ['#FBE9D0', '#F5CFA0'],
  ['#DDF1E6', '#B2DEC7'],
  ['#F6DFE4', '#EAB8C3'],
  ['#E7E2F6', '#C6BCEA'],
  ['#E8EDF1', '#C5D0D9'],
];

/** A head-and-shoulders portrait as members put it into their profile. */
export function portrait({ id, age, gender, shirt }: Sitter): string {
  const pick = new Picker(id);
  const tone = pick.whole(SKIN.length);
  const skin = SKIN[tone];
  const hair = age > 58 ? pick.one(['#C9CDD2', '#A9AEB5', '#E4E6E8']) : pick.one(tone > 3 ? HAIR.slice(0, 3) : HAIR);
  const [light, deep] = pick.one(WALLS);
  const style = pick.one(gender === 'female' ? LONG_HAIR : SHORT_HAIR);
  const hasBeard = gender === 'male' && age > 24 && pick.chance(0.4);
  const size = age < 13 ? 1.14 : 1.24;
  const tilt = pick.whole(7) - 3;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400">
  <defs><radialGradient id="w" cx=".3" cy=".2" r="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></radialGradient></defs>
  <path fill="url(#w)" d="M0 0h200v200H0z"/>
  <g transform="translate(${100 - 100 * size} ${214 - 200 * size}) scale(${size}) rotate(${tilt} 100 180)">
    ${style.back?.(hair) ?? ''}
    ${body(skin, shirt, pick)}
    <ellipse cx="63" cy="96" rx="7" ry="10" fill="${skin}"/><ellipse cx="139" cy="96" rx="7" ry="10" fill="${skin}"/>
    <path d="M64 86c0-30 14-44 37-44s37 14 37 44c0 32-16 51-37 51S64 118 64 86z" fill="${skin}"/>
    ${hasBeard ? beard(hair) : ''}
    ${face(skin, hair, pick, age)}
    ${style.front(hair)}
    ${pick.chance(age > 40 ? 0.4 : 0.12) ? GLASSES : ''}
  </g></svg>`;
}

const body = (skin: string, shirt: string, pick: Picker): string => `
    <path d="M84 118h34v34H84z" fill="${skin}"/><path d="M84 128c10 12 24 12 34 0v10c-10 9-24 9-34 0z" fill="#000" opacity=".12"/>
    <path d="M18 210c2-42 26-58 66-64 8 12 26 12 34 0 40 6 64 22 66 64z" fill="${shirt}"/>
    ${pick.one([
      '<path d="M80 146c9 17 33 17 42 0l6 1c-10 25-44 25-54 0z" fill="#fff"/>',
      '<path d="m84 146 17 24 17-24 8 2-25 34-25-34z" fill="#fff" opacity=".9"/>',
      '<path d="M44 156l-8 44h14l6-48zm114 0 8 44h-14l-6-48z" fill="#fff" opacity=".8"/>',
    ])}`;

function face(skin: string, hair: string, pick: Picker, age: number): string {
  const mouth = pick.one([
    '<path d="M88 112c6 9 20 9 26 0-8 2-18 2-26 0z" fill="#fff" stroke="#7E3B34" stroke-width="2.5" stroke-linejoin="round"/>',
    '<path d="M89 113c7 7 17 7 24 0" fill="none" stroke="#7E3B34" stroke-width="3" stroke-linecap="round"/>',
    '<path d="M90 114c6 4 15 5 22-2" fill="none" stroke="#7E3B34" stroke-width="3" stroke-linecap="round"/>',
  ]);
  const freckles = pick.chance(age < 20 ? 0.3 : 0.08)
    ? '<g fill="#A5592A" opacity=".5"><circle cx="77" cy="100" r="1.3"/><circle cx="83" cy="103" r="1.3"/><circle cx="119" cy="103" r="1.3"/><circle cx="125" cy="100" r="1.3"/></g>'
    : '';
  return `<g fill="#E8705F" opacity=".22"><circle cx="78" cy="104" r="8"/><circle cx="124" cy="104" r="8"/></g>${freckles}
    <g fill="#26201E"><ellipse cx="85" cy="90" rx="3.6" ry="4.4"/><ellipse cx="117" cy="90" rx="3.6" ry="4.4"/></g>
    <g fill="#fff"><circle cx="86.4" cy="88.4" r="1.2"/><circle cx="118.4" cy="88.4" r="1.2"/></g>
    <path d="M78 80c4-4 10-4 14-1m18 1c4-4 10-4 14 1" fill="none" stroke="${hair}" stroke-width="3" stroke-linecap="round"/>
    <path d="M101 92c-3 6-3 10 1 11" fill="none" stroke="#000" stroke-opacity=".25" stroke-width="2.5" stroke-linecap="round"/>${mouth}`;
}

const beard = (color: string): string =>
  `<path d="M64 92c2 34 16 46 37 46s35-12 37-46c-4 10-8 13-14 13-10-5-36-5-46 0-6 0-10-3-14-13z" fill="${color}" opacity=".9"/>`;

const GLASSES =
  '<g fill="#fff" fill-opacity=".25" stroke="#2A2D33" stroke-width="2.6"><circle cx="85" cy="91" r="11"/><circle cx="117" cy="91" r="11"/><path d="M96 90c3-2 7-2 10 0M74 89l-9-2m63 2 9-2" fill="none"/></g>';
