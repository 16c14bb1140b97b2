import assert from 'node:assert/strict';
import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import { type Stage, journey, sees } from '../lib/journey.ts';
import type { Person } from '../lib/sign-in.ts';

type Page = readonly [address: string, wanted: string, text: string | RegExp];

const PROFILE = '/in-club/profile-settings';

/** What each page is about, and what somebody who has come for it wants to see. */
const PAGES: Partial<Record<Person, readonly Page[]>> = {
  ann: [
    ['/in-club/dashboard', 'events\\?', 'Upcoming events'],
    ['/in-club/boards/teams', 'teams\\?', 'My walls'],
    ['/in-club/boards/teams/5', 'teams/5|posts\\?', 'What we have agreed on'],
    ['/in-club/boards/teams/5/posts/9', 'posts/9', /Well played/],
    ['/in-club/boards/teams/5/posts/9#comments', 'posts/9', 'That last goal!'],
    ['/in-club/inbox/notifications', 'notifications\\?', 'Noted, Emily.'],
    ['/in-club/inbox/mailing', 'mailing-messages\\?', 'Summer camp: places are open'],
    ['/in-club/inbox/mailing/1', 'mailing-messages/1\\?', 'A day at the camp'],
    ['/in-club/profile-settings', '-', 'Payments'],
    ['/in-club/events/simple/1', 'events/1\\?|event-types', 'My attendance'],
    [
      '/in-club/events/simple/1#attendance',
      'events/1(/attendances)?\\?|event-types|attendance-types|members',
      'Club day',
    ],
  ],
  max: [
    ['/in-club/boards/teams/5/members', 'teams/5|team-members|members', 'Novak Emily'],
    ['/in-club/boards/teams/5/documents', 'documents', 'Training plan'],
    [`${PROFILE}/management/members`, 'data-view', 'Adeyemi Chloe'],
    [`${PROFILE}/management/members/71`, '(management/)?members/71\\?', 'Notifications history'],
    [`${PROFILE}/management/members/representatives`, 'data-view', 'Adeyemi Jack'],
    [`${PROFILE}/management/events`, 'data-view', 'Training'],
    [`${PROFILE}/management/settings/event-cancellation-types`, 'event-cancellation-types', 'Weather'],
  ],
  bob: [
    ['/in-club/boards/drafts/posts', 'drafts', 'Continue'],
    [`${PROFILE}/payments`, 'payments\\?', 'days overdue'],
    [`${PROFILE}/payments/58`, 'payments/58\\?|money-accounts', 'Pay now'],
    [`${PROFILE}/member-accounts`, 'member-accounts\\?', 'Camp savings'],
    [`${PROFILE}/member-accounts/1`, 'member-accounts\\?|member-account-transactions', 'Camp savings'],
  ],
};

const REFUSED: Partial<ScriptedAnswer> = { status: 403, body: { type: 'Unauthorized', message: 'Not for you' } };
/** Longer than a journey waits for a text. */
const SILENCE: Partial<ScriptedAnswer> = { delay: 60_000 };
const ANSWERS: readonly Partial<ScriptedAnswer>[] = [
  REFUSED,
  { status: 404, body: { type: 'NotFound', message: 'Not here' } },
  { status: 500, body: { type: 'ServerError', message: 'Something broke' } },
  SILENCE,
];

for (const [person, pages] of Object.entries(PAGES) as [Person, readonly Page[]][]) {
  journey(`what ${person} came for stands, whatever else is refused`, { signedIn: person }, async (stage) => {
    for (const [address, wanted, text] of pages) {
      stage.gateway.recover();
      stage.gateway.answer({ ...REFUSED, path: aside(wanted), times: 999 });
      await stands(stage, address, text);
    }
  });
}

/** One question after the other, in every way, for a quarter of an hour: EACH=1 npm run journey -- e2e/chaos/side-questions.spec.ts */
if (process.env['EACH'])
  for (const [person, pages] of Object.entries(PAGES) as [Person, readonly Page[]][])
    for (const [address, wanted, text] of pages)
      journey(`${address}, question by question`, { signedIn: person, timeout: 1_800_000 }, async (stage) => {
        const { gateway } = stage;
        await stands(stage, address, text);
        const isAside = new RegExp(aside(wanted));
        const questions = new Set(gateway.requests().map(({ path }) => path));
        for (const path of [...questions].filter((one) => isAside.test(`${one}?`)))
          for (const answer of ANSWERS) {
            gateway.recover();
            gateway.answer({ ...answer, path: `^${path}(\\?|$)`, times: 99 });
            const check = answer === SILENCE ? shows : stands;
            await check(stage, address, text).catch(({ message }: Error) =>
              console.log(`${address}: ${path} ${answer.status ?? 'silent'}: ${message.split('\n')[0]}`),
            );
          }
      });

/** Without the login and the app's own record there is no page. */
function aside(wanted: string): string {
  return `^/(api/v2|server)/(?!mobile-apps|auth/|${wanted})`;
}

async function shows({ page, open }: Stage, address: string, text: string | RegExp): Promise<void> {
  // An address that differs in its fragment alone opens no page anew.
  await page.goto('about:blank');
  await open(address);
  await sees(page, text);
}

async function stands(stage: Stage, address: string, text: string | RegExp): Promise<void> {
  const { page, gateway } = stage;
  await shows(stage, address, text);
  await page.waitForLoadState('networkidle');
  await sees(page, text);
  assert.equal(page.url(), gateway.url + address);
  assert.equal(await page.locator('ion-toast').count(), 0, address);
}
