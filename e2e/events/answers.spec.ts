import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { dialog, dialogStands, tap } from '../club-access/steps.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { putEvent } from './put-event.ts';

const POSTS = { method: 'POST', path: 'event-attendances' };

/** What the member reads about an answer on the page of the event, one line a part. */
const ANSWERS = {
  'A meeting, not answered': "You haven't answered yet. | interested | not interested",
  'A meeting, coming': "I'm interested in attending this event. (…) | not interested",
  'A meeting, not coming': "I'm not interested in attending this event. (…) | interested | My comment: Working late",
  'A meeting with places for substitutes only':
    "You haven't answered yet. | interested (as a substitute) | not interested",
  'A full meeting': 'Attendance cannot be changed',
  'A meeting that is over, attended': 'I attended',
  'A cancelled meeting': 'Event canceled',
  'A training, not answered': 'choose option',
  'A training, coming': 'Coming | about 2 hours ago',
  'A training, ill': 'Ill | about 2 hours ago | My comment: Fever',
  'A training, closed before it starts': 'not submitted | Attendance closed',
  'A training that is over': 'Coming | Attendance cannot be changed',
  'A match without a nomination': "You aren't nominated for this event.",
  'A match, nominated': "You haven't answered yet. | Accept | Reject",
  'A match, nominated, with a price':
    "You haven't answered yet. | Accepting the nomination costs 12 £. | Accept | Reject",
  'A match, accepted as a substitute':
    'You have accepted the nomination. You take part as a substitute. | Cancel my attendance',
  'A match, rejected':
    'You have rejected the nomination. | My comment: Exam tomorrow | You can still accept the nomination until the ' +
    'sign-up ends or all places are taken. | Accept',
  'A full match, nominated':
    "You haven't answered yet. | All places are taken; the nomination can no longer be accepted. | Accept | Reject",
  'A match whose nomination was withdrawn': 'The management has withdrawn your nomination.',
  'A match that can be answered later': "You haven't answered yet. | Signing up starts on …",
  'A match that is over, attended': 'You attended this event.',
  'A camp to sign up for': 'Interested | Not interested | Signing up is active. The event starts on …',
  'A camp that opens later': 'Signing up starts on …',
  'A camp whose sign-up is over': 'You cannot sign up to this event.',
  'A full camp': 'All places are taken. | Not interested',
  'A camp, waiting for approval': 'Your application is waiting for approval. | Cancel my attendance',
  'A camp, approved':
    'Your attendance is approved. | In case you need to change your attendance, | contact the management',
  'A camp, turned down':
    'The management has declined your application. | In case you need to change your attendance, | contact the management',
  'A camp, cancelled by the member': "You aren't taking part in this event. | Interested",
  'A camp for others': 'You cannot sign up to this event.',
};

/** Lines as parts of one; times and days as dots. */
const told = (text: string): string =>
  text
    .replace(/\s*\n\s*/g, ' | ')
    .replace(/\s+/g, ' ')
    .replace(/\([\d/]+ [\d:]+\)/, '(…)')
    .replace(/starts on .*/, 'starts on …');

journey('each answer says how the member stands and offers what is left', {}, async ({ page, open }) => {
  await open('/gallery/event-answers');
  const examples = page.locator('qor-gallery-example');
  await examples.first().waitFor();
  await eventually(async () => {
    const shown = await examples.evaluateAll((elements) =>
      elements.map((element) => [
        element.querySelector('h2, h3')?.textContent?.trim() ?? '',
        element.querySelector<HTMLElement>('.of-page')?.innerText ?? '',
      ]),
    );
    assert.deepEqual(Object.fromEntries(shown.map(([name, text]) => [name, told(text ?? '')])), ANSWERS);
  });
});

const row = (page: Page, name: string): Locator =>
  page.locator('qor-event-item').filter({ hasText: name, visible: true }).first();

const chooser = (page: Page, name: string): Locator =>
  row(page, name).locator('qor-event-attendance-chooser').getByRole('button');

/** Takes a choice of the open list. */
async function choose(page: Page, name: string): Promise<void> {
  await page.getByRole('radio', { name, exact: true }).click();
  await page.locator('ion-alert').waitFor({ state: 'detached' });
}

const bodies = (requests: readonly { body?: unknown }[]): unknown[] => requests.map(({ body }) => body);

journey('a training is answered from the list', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  putEvent(gateway, 9001, { name: 'Evening run', event_type_id: 1 });
  await open('/in-club/events/simple');
  await chooser(page, 'Evening run').click();
  await sees(page, 'choose option');
  assert.equal(await visible(page, 'Coaching').count(), 0, 'coaches state theirs elsewhere');
  gateway.answer({ ...POSTS, delay: 600 });
  await choose(page, 'Coming late');
  // The second tap comes while the first answer is on its way.
  await chooser(page, 'Evening run').click({ force: true });
  await sees(page, 'Attendance saved');
  await eventually(async () =>
    assert.match((await chooser(page, 'Evening run').getAttribute('aria-label')) ?? '', /late/),
  );
  assert.deepEqual(bodies(gateway.requests(POSTS)), [{ event_id: 9001, attendance_type_id: 2, attendance_note: null }]);
  assert.match(page.url(), /events\/simple$/, 'the row stayed closed');
});

journey('an excuse keeps its words while the line is lost', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  putEvent(gateway, 9001, { name: 'Evening run', event_type_id: 1 });
  await open('/in-club/events/simple');
  await chooser(page, 'Evening run').click();
  await choose(page, 'Ill');
  await dialogStands(page);
  await dialog(page).getByRole('textbox').fill('Fever <b>since</b> Monday');
  gateway.answer({ ...POSTS, drop: true, times: 99 });
  await tap(page, 'Confirm');
  await sees(page, /no answer right now/);
  assert.equal(await dialog(page).getByRole('textbox').textContent(), 'Fever <b>since</b> Monday');
  gateway.recover();
  await tap(page, 'Confirm');
  await sees(page, 'Attendance saved');
  await dialog(page).waitFor({ state: 'detached' });
  assert.deepEqual(bodies(gateway.requests(POSTS)).at(-1), {
    event_id: 9001,
    attendance_type_id: 3,
    attendance_note: 'Fever <b>since</b> Monday',
  });
});

journey(
  'nobody accepts a nomination before the price is known',
  { signedIn: 'ann' },
  async ({ page, gateway, open }) => {
    putEvent(gateway, 9003, {
      name: 'Cup final',
      event_type_id: 2,
      purpose: 'nomination',
      payment_groups: [{ id: 901, amount: 12, currency_id: 'GBP' }],
    });
    gateway.put('event-attendances', 9003, { event_id: 9003, member_id: 71, is_player: true, is_approved: true });
    await open('/in-club/events/nomination');
    gateway.answer({ path: 'events/9003', delay: 700 });
    await chooser(page, 'Cup final').click();
    await choose(page, 'accept');
    await dialogStands(page);
    await dialog(page).getByRole('button', { name: 'Accept' }).last().click({ force: true });
    await sees(page, /you will be asked to pay 12/);
    assert.equal(gateway.requests(POSTS).length, 0);
    await tap(page, 'Accept');
    await sees(page, 'Attendance saved');
    assert.equal(gateway.requests(POSTS).length, 1);
  },
);
