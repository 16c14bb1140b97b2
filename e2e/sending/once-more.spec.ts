import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { rows, search } from '../data-grid/grid.ts';
import { choose, dayInDays, field, pickDay } from '../events/event-form.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import type { Person } from '../lib/sign-in.ts';
import { dialog, dialogStands, tap } from '../lib/steps.ts';

/** What does harm when it is there twice. */
interface Wish {
  person: Person;
  address: string;
  /** Opens its form and fills it in. Speaks of having been asked whether to do it once more. */
  write: (page: Page) => Promise<unknown>;
  submit: string;
  path: string;
  /** On the page behind the form, once it has arrived. */
  result?: string | RegExp;
  discard?: string;
}

const MEMBERS = '/in-club/profile-settings/management/members';
const click = (page: Page, text: string | RegExp): Promise<void> => visible(page, text).click();

async function writeLetter(page: Page): Promise<void> {
  await page.getByLabel('New request').tap();
  await dialogStands(page);
  await dialog(page).getByLabel('Category').click();
  await page.getByRole('radio', { name: 'Something else' }).click();
  await tap(page, 'OK');
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  await dialog(page).getByLabel('Subject').fill('Blue jacket');
  await dialog(page).getByLabel('Request text').fill('Have you seen it?');
}

/** Whether the payment is to be paid once more is asked before its form opens. */
async function openPaying(page: Page, method: string): Promise<boolean> {
  const amount = page.getByLabel('Amount');
  await click(page, 'Pay now');
  await click(page, method);
  await amount.or(visible(page, /once more\?$/)).waitFor();
  const isAsked = !(await amount.count());
  if (isAsked) await tap(page, 'OK');
  await eventually(async () => assert.notEqual(await amount.inputValue(), ''));
  return isAsked;
}

const WISHES: Record<string, Wish> = {
  'a payment from an account': {
    person: 'bob',
    address: '/in-club/profile-settings/payments/58',
    write: async (page) => {
      const isAsked = await openPaying(page, 'From account');
      await page.getByLabel('Amount').fill('20');
      return isAsked;
    },
    submit: 'Confirm',
    path: 'payments/58/payment-transactions',
    result: '80 £ out of total 120 £',
  },
  'a payment by card': {
    person: 'bob',
    address: '/in-club/profile-settings/payments/58',
    write: async (page) => {
      const isAsked = await openPaying(page, 'By card');
      await click(page, 'I accept the general terms and conditions');
      return isAsked;
    },
    submit: 'Pay by card online',
    path: 'payment-service-requests',
    result: /previous attempt/,
  },
  'a top-up': {
    person: 'ann',
    address: '/in-club/profile-settings/member-accounts/1',
    write: async (page) => {
      await click(page, 'Top up account');
      await page.getByLabel('Amount').fill('500');
    },
    submit: 'Create payment',
    path: 'member-accounts/1/payments',
  },
  'a letter to the office': {
    person: 'ann',
    address: '/in-club/profile-settings/secretariat-requests',
    write: writeLetter,
    submit: 'Confirm',
    path: 'v2/secretariat-requests',
    result: 'Blue jacket',
  },
  'a post': {
    person: 'max',
    address: '/in-club/boards/teams/9',
    write: async (page) => {
      await page.locator('ion-fab-button').last().tap();
      await page.locator('qor-post-form [contenteditable=true]').fill('No training today');
    },
    submit: 'Create',
    path: 'v2/posts',
    result: 'No training today',
    discard: 'Throw away',
  },
  'an event': {
    person: 'max',
    address: '/in-club/events',
    write: async (page) => {
      await click(page, 'New event');
      await choose(page, 'Event type', 'Meeting');
      await pickDay(page, 'Starts', dayInDays(7));
      await field(page, 'Name').fill('Quiz night');
      await tap(page, 'Teams');
      await click(page, 'Under 10s');
      await tap(page, 'OK');
      await visible(page, 'Under 10s').waitFor({ state: 'hidden' });
    },
    submit: 'Create',
    path: 'management/events',
  },
  'what many members owe': {
    person: 'max',
    address: MEMBERS,
    write: async (page) => {
      const ticked = page.getByText(/Bulk actions\s+\(2\)/);
      await rows(page).first().waitFor();
      if (!(await ticked.count())) for (const row of [0, 1]) await rows(page).getByRole('checkbox').nth(row).tap();
      await ticked.tap();
      await page.getByRole('radio', { name: 'New transaction to account' }).tap();
      await visible(page, /^Member account$/).tap();
      await visible(page, 'Camp savings').tap();
      await page.getByRole('combobox', { name: 'Type' }).tap();
      await page.getByRole('radio', { name: 'Expense' }).tap();
      await tap(page, 'OK');
      await page.getByLabel('Amount').last().fill('12.5');
      await page.getByLabel('Activity subject').fill('Boots');
    },
    submit: 'Confirm',
    path: 'bulk/members',
  },
  'an invitation': {
    person: 'max',
    address: `${MEMBERS}/representatives`,
    write: async (page) => {
      await search(page, 'Karel');
      await rows(page).filter({ hasText: 'Karel' }).getByRole('button', { name: 'Actions' }).tap();
      await page.getByRole('radio', { name: 'Invite a representative', exact: true }).tap();
      await page.getByLabel('E-mail').fill('karel@example.org');
    },
    submit: 'Confirm',
    path: 'member-invitations',
  },
};

for (const [name, { person, address, write, submit, path, result, discard = 'OK' }] of Object.entries(WISHES))
  journey(`${name} is sent again only when somebody wants it`, { signedIn: person }, async (stage) => {
    const { page, gateway, open } = stage;
    const sent = { method: 'POST', path };
    const isRefused = () => gateway.requests(sent).map(({ status }) => Number(status) >= 400);
    const isAsked = () => sees(page, 'Send it once more?');
    await open(address);
    await write(page);

    // A refusal is an answer.
    gateway.answer({ ...sent, status: 409, body: { message: 'Not today.' } });
    await tap(page, submit);
    await sees(page, 'Not today.');
    gateway.answer({ ...sent, lose: true });
    await tap(page, submit);
    await sees(page, /There's no answer right now/);
    assert.deepEqual(isRefused(), [true, false]);

    await tap(page, submit);
    await isAsked();
    await tap(page, 'Cancel');
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    await page.getByRole('button', { name: 'Close' }).last().click();
    await tap(page, discard);
    await dialog(page).waitFor({ state: 'detached' });
    if (result) await sees(page, result);

    const wasAsked = await write(page);
    if (!wasAsked) {
      await tap(page, submit);
      await isAsked();
    }
    assert.deepEqual(isRefused(), [true, false]);
    // One question is enough.
    await tap(page, wasAsked ? submit : 'OK');
    await dialog(page).waitFor({ state: 'detached' });
    assert.deepEqual(isRefused(), [true, false, false]);
  });

journey('a form that is being sent stays until its answer is there', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const { address, path } = WISHES['a letter to the office'];
  const close = async (): Promise<void> => {
    await eventually(() => assert.ok(gateway.requests({ method: 'POST', path }).length));
    await page.getByRole('button', { name: 'Close' }).last().click();
    await sees(page, 'What you have sent is on its way and may arrive all the same.');
  };
  await open(address);
  await writeLetter(page);
  gateway.answer({ method: 'POST', path, delay: 4000, status: 500, body: {} });
  await tap(page, 'Confirm');
  // Words that come too late would be lost.
  const subject = dialog(page).getByLabel('Subject');
  await subject.tap({ force: true });
  assert.ok(await subject.evaluate((field) => field !== document.activeElement));
  await close();
  // With the answer the question holds no more.
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  assert.equal(await subject.inputValue(), 'Blue jacket');

  // It goes with the form, too.
  gateway.answer({ method: 'POST', path, late: 4000 });
  await tap(page, 'Confirm');
  await tap(page, 'OK');
  await close();
  await dialog(page).waitFor({ state: 'detached' });
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  await sees(page, 'Blue jacket');
});
