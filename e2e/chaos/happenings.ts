import type { Page } from 'playwright-core';
import type { Stage } from '../lib/journey.ts';
import { comeBack, drag, phoneEvent, pressBack, turn } from '../lib/phone.ts';
import { PEOPLE } from '../lib/sign-in.ts';
import { shortLink } from '../shell/short-link.ts';
import { fallIll } from './fall-ill.ts';
import { anyOf } from './random.ts';

type Random = () => number;

/** Whom a message from outside may be meant for; the second child of ann, and somebody of another club. */
const RECEIVERS = [...Object.values(PEOPLE), { ...PEOPLE.ann, memberId: 72 }];

const LINKS: readonly { actionId: string; params?: readonly number[] }[] = [
  { actionId: 'gbpd', params: [5, 20] },
  { actionId: 'gpd', params: [51] },
  { actionId: 'ged', params: [5] },
  { actionId: 'ghcn' },
  { actionId: 'gsri' },
  { actionId: 'gmfd' },
];

const NOTIFICATION_TYPES = 30;
/** Milliseconds. */
const FRESH = 3000;
const SUBJECTS = { team_id: 5, post_id: 20, event_id: 5, payment_id: 51, member_id: 71 };

/** What happens to a phone in somebody's hand, taps apart. */
export const HAPPENINGS: Record<string, (stage: Stage, random: Random) => Promise<void>> = {
  'the phone is turned': ({ page }) => turn(page),
  'the back button is pressed': ({ page }) => pressBack(page),
  'the signal is gone for a while': async ({ gateway }, random) => {
    gateway.recover();
    gateway.cutLiveChannels();
    gateway.answer({ path: '/(api|server)/', drop: true, times: 30 });
    fallIll(gateway, random);
  },
  'the tokens expire': async ({ gateway }) => {
    const renewal = gateway.requests({ path: 'auth/tokens' }).at(-1);
    // No gateway takes back what it has just issued; the app would take that for the end of the login.
    if (renewal && Date.now() - Date.parse(renewal.at) < FRESH) return;
    for (const { id } of Object.values(PEOPLE)) gateway.expireTokens(id);
  },
  'the phone comes out of the pocket': ({ page }) => comeBack(page),
  'the page is pulled down': ({ page }) => swipe(page, { y: 300 }),
  'the page is pushed up': ({ page }) => swipe(page, { y: -300 }),
  'the page is pushed aside': ({ page }, random) => swipe(page, { x: anyOf([-200, 200], random) }),
  'a link is opened': async ({ page, gateway }, random) => {
    const { id, memberId } = anyOf(RECEIVERS, random);
    await phoneEvent(page, 'url-open', { url: shortLink(gateway, { ...anyOf(LINKS, random), userId: id, memberId }) });
  },
  'a push message is tapped': async ({ page, gateway }, random) => {
    const { id, memberId, clubId } = anyOf(RECEIVERS, random);
    const receiver = { club_uuid: gateway.club(clubId).uuid, club_id: clubId, user_id: id, member_id: memberId };
    const message = { id: 5, type: Math.floor(random() * NOTIFICATION_TYPES), payload: JSON.stringify(SUBJECTS) };
    await phoneEvent(page, 'push-tap', { data: { ...receiver, ...message } });
  },
};

function swipe(page: Page, { x = 0, y = 0 }: { x?: number; y?: number }): Promise<void> {
  const { width, height } = page.viewportSize() ?? { width: 390, height: 844 };
  const from = { x: (width - x) / 2, y: (height - y) / 2 };
  return drag(page, from, { x: from.x + x, y: from.y + y });
}
