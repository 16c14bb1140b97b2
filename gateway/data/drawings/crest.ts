import type { Club } from '../clubs.ts';

const svg = (content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 320" width="320" height="320">${content}</svg>`;

/** The crest of a club, in its own colours. */
export function crest(club: Club): string {
  const { primary, secondary, tertiary } = club.ui_settings.color_scheme.light;
  return svg((club.id === 34 ? hill : river)(primary.base, secondary.base, tertiary.base));
}

/** A shield with the sun over two waves and a ball. */
const river = (dark: string, water: string, sun: string): string => `
  <clipPath id="s"><path d="M160 14 286 50v112c0 74-52 118-126 146C86 280 34 236 34 162V50z"/></clipPath>
  <path d="M160 6 294 44v118c0 80-56 126-134 155C82 288 26 242 26 162V44z" fill="${sun}"/>
  <g clip-path="url(#s)">
    <path d="M0 0h320v320H0z" fill="${dark}"/>
    <circle cx="160" cy="150" r="62" fill="${sun}"/>
    <path d="M0 176c40-26 66-26 106 0s66 26 108 0 66-26 106 0v144H0z" fill="${water}"/>
    <path d="M0 214c40-26 66-26 106 0s66 26 108 0 66-26 106 0v26c-40-26-64-26-106 0s-68 26-108 0-66-26-106 0z" fill="#fff" opacity=".9"/>
    <text x="160" y="84" font-family="system-ui,sans-serif" font-weight="800" font-size="38" letter-spacing="3" text-anchor="middle" fill="#fff">FCR</text>
    <circle cx="160" cy="150" r="34" fill="#fff"/>
    <path d="m160 133 16 12-6 19h-20l-6-19z" fill="${dark}"/>
    <path d="M160 133v-17m16 29 16-6m-22 25 10 14m-30-14-10 14m4-33-16-6" stroke="${dark}" stroke-width="5" stroke-linecap="round"/>
  </g>`;

/** A round badge: a winding track up to a flag on the hill. */
const hill = (dark: string, track: string, green: string): string => `
  <clipPath id="c"><circle cx="160" cy="160" r="136"/></clipPath>
  <circle cx="160" cy="160" r="152" fill="${dark}"/>
  <circle cx="160" cy="160" r="141" fill="#fff"/>
  <g clip-path="url(#c)">
    <path d="M0 0h320v320H0z" fill="#FBE9DD"/>
    <path d="M0 250 160 78l160 172v70H0z" fill="${green}"/>
    <path d="M160 96c-10 30 44 40 30 68s-96 30-84 66 120 20 130 110H70c0-60-40-60-30-108s100-50 102-78-12-34 8-58z" fill="${track}"/>
    <path d="M160 40v62" stroke="${dark}" stroke-width="8" stroke-linecap="round"/>
    <path d="M163 42c22-10 34 12 58 2v34c-24 10-36-12-58-2z" fill="${dark}"/>
  </g>`;
