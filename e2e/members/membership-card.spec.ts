import assert from 'node:assert/strict';
import { describe } from 'node:test';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { dialogStands, tap } from '../lib/steps.ts';

describe('the proof of membership', () => {
  journey('shows private data on demand and comes as a PDF', { signedIn: 'bob' }, async ({ gateway, open, page }) => {
    gateway.answer({ path: 'seasons', status: 500, times: 9 });
    await open('/gallery/membership');
    await tap(page, "Bob's card");
    await sees(page, 'active member');
    await dialogStands(page);
    const phone = page.getByText('Phone number', { exact: true });
    assert.equal(await phone.count(), 0);
    await tap(page, 'Member data');
    await phone.waitFor();
    await tap(page, 'Hide sensitive data');
    await phone.waitFor({ state: 'detached' });

    const time = () => visible(page, /Viewed at/).innerText();
    const before = await time();
    await eventually(async () => assert.notEqual(await time(), before));

    await tap(page, 'Membership confirmation in PDF');
    await eventually(() => assert.equal(gateway.requests({ method: 'POST', path: 'exports/members/81' }).length, 1));
  });

  journey('says when somebody has left', { signedIn: 'max' }, async ({ gateway, open, page }) => {
    gateway.put('members', 81, { deleted_at: '2026-11-30 10:00:00' });
    await open('/gallery/membership');
    await tap(page, "Bob's card");
    await sees(page, 'not an active member of the club');
    assert.equal(await page.getByText('Membership confirmation in PDF').count(), 0);
  });
});

journey(
  'a member whose data is to be checked can act at once',
  { signedIn: 'ann' },
  async ({ gateway, open, page }) => {
    await open('/gallery/membership');
    await visible(page, 'Invite').waitFor();
    gateway.put('members', 72, { personal_data_check: { is_required: true } });
    await page.reload();
    await sees(page, 'Action is required for these members.');
    assert.equal(await page.locator('qor-members-action-required-list ion-item').count(), 1);
    await page.locator('qor-members-action-required-list ion-item').click();
    await sees(page, 'Oliver');
  },
);
