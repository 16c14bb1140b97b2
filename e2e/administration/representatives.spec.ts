import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { rows, search } from '../data-grid/grid.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';

const MEMBERS = '/in-club/profile-settings/management/members';

async function choose(page: Page, action: string): Promise<void> {
  await rows(page).first().getByRole('button', { name: 'Actions' }).tap();
  await page.getByRole('radio', { name: action, exact: true }).tap();
}

const confirm = (page: Page): Promise<void> => page.getByRole('button', { name: 'Confirm' }).last().tap();

journey('a representative is invited, and a link is sent to another one', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(`${MEMBERS}/representatives`);
  await search(page, 'Karel');
  await sees(page, 'Karel Novak');
  await choose(page, 'Invite a representative');
  await page.getByLabel('E-mail').fill('nobody');
  await confirm(page);
  await sees(page, 'This isn’t an e-mail address.');
  await page.getByLabel('E-mail').fill('karel@example.org');
  await confirm(page);
  await eventually(() => {
    const body = gateway.requests({ method: 'POST', path: 'member-invitations' }).at(-1)?.body;
    assert.deepEqual(body, {
      email: 'karel@example.org',
      type: 'representative',
      member_representative_id: 90,
      member_id: null,
    });
  });

  await search(page, 'Ann');
  await sees(page, 'Ann Novak');
  gateway.answer({ method: 'POST', path: 'auth/password', status: 423, body: { type: 'Throttle' } });
  await choose(page, 'Send password-recovery link');
  await sees(page, /1 hour/);
  await page.getByRole('button', { name: 'OK' }).tap();
  await sees(page, /was sent a moment ago/);
});

journey('staff look after one member', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  await open(`${MEMBERS}/71`);
  await visible(page, 'Internal note').tap();
  await page.getByRole('textbox', { name: 'Internal note' }).fill('Two lines\nof it');
  await confirm(page);
  await eventually(() =>
    assert.deepEqual(gateway.requests({ method: 'PATCH', path: 'management/members/71' }).at(-1)?.body, {
      internal_note: 'Two lines\nof it',
    }),
  );
  await page.getByRole('textbox', { name: 'Internal note' }).waitFor({ state: 'detached' });
  await visible(page, 'Notifications history').tap();
  await page.getByRole('img', { name: 'Email notification' }).first().waitFor();
});
