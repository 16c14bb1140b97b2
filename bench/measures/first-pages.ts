import { type Opening, type OpeningOptions, openPage } from '../open-page.ts';
import { type Row, median } from '../row.ts';
import type { Stage } from '../stage.ts';

/** Odd, so that there is a middle one. */
const ROUNDS = 15;

const PAGES = {
  bare: { until: 'ion-item' },
  starter: { until: 'qor-starter-page ion-button' },
  club: { until: 'ion-tab-button', signedIn: 'bob', delay: 50 },
} satisfies Record<string, OpeningOptions>;

/** What the club's first page shows, and asks for. */
const NEEDED = [
  'GET mobile-apps/current',
  'GET auth/current',
  // The counts on the tab bar, brought up to date before they are read, and the member's photo.
  'POST actions/notifications/global_update',
  'GET overviews/new-counts',
  'GET mailing-messages',
  'GET images/',
];

/** From the address to the first page that can be used, on a phone that has never seen the app. */
export async function measure({ browser, app, barePage }: Stage): Promise<Row[]> {
  const openings: Record<keyof typeof PAGES, Opening[]> = { bare: [], starter: [], club: [] };
  // Side by side: whatever else the machine does slows all of them.
  for (let round = 0; round < ROUNDS; round++) {
    openings.bare.push(await openPage(browser, barePage, PAGES.bare));
    openings.starter.push(await openPage(browser, app, PAGES.starter));
    openings.club.push(await openPage(browser, app, PAGES.club));
  }
  const middle = (page: keyof typeof PAGES, value: 'milliseconds' | 'kilobytes'): number =>
    median(openings[page].map((opening) => opening[value]));
  const ratio = (page: keyof typeof PAGES): number => middle(page, 'milliseconds') / middle('bare', 'milliseconds');

  return [
    {
      what: 'until the starter page can be tapped, against a bare page',
      measured: ratio('starter'),
      limit: 1.5,
      unit: 'times',
    },
    { what: 'until a club can be tapped, against a bare page', measured: ratio('club'), limit: 2.5, unit: 'times' },
    { what: 'code before the starter page', measured: middle('starter', 'kilobytes'), limit: 350, unit: 'kB' },
    { what: 'code before a club', measured: middle('club', 'kilobytes'), limit: 500, unit: 'kB' },
    {
      what: 'requests before a club that are asked twice or not needed',
      measured: Math.max(...openings.club.map(({ requests }) => superfluous(requests).length)),
      limit: 0,
      unit: 'requests',
    },
  ];
}

function superfluous(requests: readonly string[]): string[] {
  return requests.filter(
    (request, index) => requests.indexOf(request) < index || !NEEDED.some((needed) => request.startsWith(needed)),
  );
}
