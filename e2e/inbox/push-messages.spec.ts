import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { RIVERSIDE, type DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';
import { dialog, dialogStands, tab, tap } from '../lib/steps.ts';

const SCHEDULED = 'CapacitorStorage.ScheduledActions::ScheduledActions';

/** A tapped message for one of Ann's children. */
const tapPush = (page: Page, gateway: DemoGateway, about: Record<string, string>): Promise<void> => {
  const { id, uuid } = gateway.club(RIVERSIDE);
  return phoneEvent(page, 'push-tap', { data: { club_uuid: uuid, club_id: String(id), user_id: '7', ...about } });
};

const addressOf = (page: Page): string => page.url().replace(/^.*\/in-club/, '');

journey('a message for the other child opens as that child', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/boards/teams');
  await sees(page, 'My walls');
  const payload = JSON.stringify({ post_id: 9, team_id: 5, post_comment_id: 3, parent_comment_id: 2 });
  await tapPush(page, gateway, { member_id: '72', id: '61', type: '42', payload });
  await page.getByRole('tab', { name: 'Oliver' }).waitFor();
  await sees(page, 'Back to all comments');
  assert.equal(addressOf(page), '/boards/teams/5/posts/9#comments');
  await eventually(() => {
    const seen = gateway.requests({ path: 'user-view-records' }).map(({ body }) => body);
    const views = seen.filter((body) => (body as { type: number }).type === 1);
    assert.deepEqual(views, [{ type: 1, filters: [{ f: ['id'], o: 'eq', v: 61 }], source: 2 }]);
  });
  assert.equal(await page.evaluate((key) => localStorage.getItem(key), SCHEDULED), null);
});

journey('a message that was cut short opens the list', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/boards/teams');
  await sees(page, 'My walls');
  await tapPush(page, gateway, { member_id: '71', id: '3', type: '201', payload: '{"payment_id":5' });
  await eventually(() => assert.equal(addressOf(page), '/inbox/notifications'));
  await page.locator('qor-notification-item').first().waitFor();
});

journey('a message asks before it takes away what is being written', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open('/in-club/profile-settings/member-accounts/1');
  await tap(page, 'Top up account');
  await dialogStands(page);
  const amount = dialog(page).getByLabel('Amount');
  await amount.fill('20');
  const about = { member_id: '71', id: '3', type: '3', payload: '{"mailing_message_id":1}' };
  await tapPush(page, gateway, about);
  await sees(page, 'Are you sure');
  await tap(page, 'Cancel');
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  assert.equal(await amount.inputValue(), '20');
  await tapPush(page, gateway, about);
  await tap(page, 'OK');
  await sees(page, 'A day at the camp');
});

journey('a comment that was begun is there after the tap, for who began it', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const comment = page.locator('qor-reply [contenteditable=true]').last();
  const discussion = '/in-club/boards/teams/5/posts/22#comments';
  await open(discussion);
  await sees(page, /travelling in our boot/);
  await comment.fill('We have looked everywhere, and');
  await tapPush(page, gateway, { member_id: '71', id: '3', type: '3', payload: '{"mailing_message_id":1}' });
  await sees(page, 'A day at the camp');
  await open(discussion);
  await eventually(async () => assert.equal((await comment.innerText()).trim(), 'We have looked everywhere, and'));

  await tapPush(page, gateway, { member_id: '72', id: '61', type: '40', payload: '{"post_id":22,"team_id":5}' });
  await page.getByRole('tab', { name: 'Oliver' }).waitFor();
  await tab(page, 'Comments').tap();
  await sees(page, /travelling in our boot/);
  assert.equal((await comment.innerText()).trim(), '');
});

/** What a message is about, and the page with which a closed app starts. */
const STARTS: [about: Record<string, string>, address: string][] = [
  [{ type: '201', payload: '{"payment_id":56}' }, '/profile-settings/payments/56'],
  [{ type: '108', payload: '{"event_id":5}' }, '/events/application/5?is-event-attendance-page=true#attendance'],
  [{ type: '50' }, '/profile-settings/secretariat-requests'],
  [{ type: '310', payload: '{"signup_ulid":"01ARZ3"}' }, '/inbox/notifications'],
];

journey('a message starts a closed app at its page', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  const { id, uuid } = gateway.club(RIVERSIDE);
  for (const [index, [about, address]] of STARTS.entries()) {
    const data = { club_uuid: uuid, club_id: String(id), user_id: '7', member_id: '72', id: '70', ...about };
    // The tap is what starts the app: it waits for it, once.
    await page.addInitScript(
      ([key, detail]) => {
        const tapOnce = () => {
          if (!('Capacitor' in window)) return void setTimeout(tapOnce);
          if (sessionStorage.getItem(key)) return;
          sessionStorage.setItem(key, 'tapped');
          dispatchEvent(new CustomEvent('demo:push-tap', { detail }));
        };
        tapOnce();
      },
      [`tap ${index}`, { data }] as const,
    );
    await open();
    await eventually(() => assert.equal(addressOf(page), address));
    await page.getByRole('tab', { name: 'Oliver' }).waitFor();
  }
});
