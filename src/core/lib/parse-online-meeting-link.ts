import { webUrlPattern } from './web-url-pattern';

export interface OnlineMeetingLink {
  /** The service's name, or the address's host. */
  text: string;
  url: string;
}

const SERVICES: readonly (readonly [pattern: RegExp, name: string])[] = [
  [/\bmeet\.google\.com\b/i, 'Google Meet'],
  [/\bzoom\.(us|com)\b/i, 'Zoom'],
  [/\bjoin\.skype\.com\b/i, 'Skype'],
  [/\bapp\.slack\.com\/huddle\b/i, 'Slack'],
  [/\bteams\.(microsoft|live)\.com\b/i, 'Microsoft Teams'],
];

/** No part of a host is longer, and without the limit a long text takes seconds. */
const HOST = /[^\s/$.?#]{1,63}(?:\.[a-z-]{2,})+/i;

/** Events may name a link in place of a place; words around the address don't matter. */
export function parseOnlineMeetingLink(placeName: string | null | undefined): OnlineMeetingLink | null {
  const url = webUrlPattern().exec(placeName ?? '')?.[0];
  if (!url) return null;
  const service = SERVICES.find(([pattern]) => pattern.test(url))?.[1];
  return { text: service ?? HOST.exec(url)?.[0] ?? url, url };
}
