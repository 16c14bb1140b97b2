import assert from 'node:assert/strict';
import type { ScriptedAnswer } from '../../gateway/core/scripted-answers.ts';
import { journey, sees } from '../lib/journey.ts';
import type { Person } from '../lib/sign-in.ts';

type Page = readonly [address: string, wanted: string, text: string | RegExp];

/** What each page is about, and what somebody who has come for it wants to see. */
const PAGES: Partial<Record<Person, readonly Page[]>> = {
  ann: [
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
  bob: [['/in-club/boards/drafts/posts', 'drafts', 'Continue']],
};

/** Another one: ANSWER=404 npm run journey -- e2e/chaos/side-questions.spec.ts */
const ANSWERS: Record<string, Partial<ScriptedAnswer>> = {
  403: { status: 403, body: { type: 'Unauthorized', message: 'Not for you' } },
  404: { status: 404, body: { type: 'NotFound', message: 'Not here' } },
  500: { status: 500, body: { type: 'ServerError', message: 'Something broke' } },
  silence: { delay: 15_000 },
};
const answer = ANSWERS[process.env['ANSWER'] ?? 403];

for (const [person, pages] of Object.entries(PAGES) as [Person, readonly Page[]][]) {
  journey(`what ${person} came for stands, whatever else is refused`, { signedIn: person }, async (stage) => {
    const { page, gateway, open } = stage;
    for (const [address, wanted, text] of pages) {
      gateway.recover();
      gateway.answer({ ...answer, path: `^/(api/v2|server)/(?!mobile-apps|auth/|${wanted})`, times: 999 });
      // An address that differs in its fragment alone opens no page anew.
      await page.goto('about:blank');
      await open(address);
      await sees(page, text);
      await page.waitForLoadState('networkidle');
      await sees(page, text);
      assert.equal(page.url(), gateway.url + address);
      assert.equal(await page.locator('ion-toast').count(), 0, address);
    }
  });
}
