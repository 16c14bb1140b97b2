import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { comeBack } from '../lib/phone.ts';
import { dialog, pullDown, tap } from '../lib/steps.ts';

const MAILS = '/in-club/inbox/mailing';

const newTags = (page: Page) => page.locator('qor-mailing-messages-list').getByText('New', { exact: true });
const inboxTab = (page: Page) => page.locator('ion-tab-button', { hasText: 'Inbox' });

journey('a letter is read with all that came with it', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open(MAILS);
  await sees(page, '40 messages');
  await sees(page, '2 unread');
  await visible(page, 'Summer camp: places are open').tap();
  await sees(page, 'A day at the camp');
  await eventually(() => {
    const seen = gateway.requests({ path: 'user-view-records' }).map(({ body }) => body);
    assert.deepEqual(seen, [{ type: 13, filters: [{ f: ['id'], o: 'eq', v: 1 }], source: 3 }]);
  });
  await inboxTab(page).getByText('4').waitFor();

  gateway.answer({ path: 'v2/downloads', delay: 1000 });
  const download = page.waitForEvent('download');
  await visible(page, 'Parental consent').tap();
  await visible(page, 'health-form.pdf').tap({ force: true });
  assert.equal((await download).suggestedFilename(), 'parental-consent.pdf');
  assert.equal(gateway.requests({ path: 'v2/downloads' }).length, 1);
  gateway.answer({ path: 'v2/downloads', status: 423, body: { type: 'Locked', message: 'Not now' } });
  await page.locator('ion-loading').waitFor({ state: 'detached' });
  await visible(page, 'health-form.pdf').tap();
  await page.locator('ion-toast').waitFor();

  await visible(page, 'Travel forms').tap();
  await dialog(page).getByText('For away matches and the summer camp.').waitFor();
  await page.keyboard.press('Escape');
  await dialog(page).waitFor({ state: 'detached' });
  await page.locator('ion-back-button').filter({ visible: true }).tap();
  await sees(page, '1 unread');
  assert.equal(await newTags(page).count(), 1);
});

journey('a letter can be read without its attachments, and is new until then', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(MAILS);
  await eventually(async () => assert.equal(await newTags(page).count(), 2));
  gateway.answer({ path: 'mailing-messages/1', drop: true, times: 40 });
  await visible(page, 'Summer camp: places are open').tap();
  await visible(page, 'Try again').waitFor();
  await page.locator('ion-back-button').filter({ visible: true }).tap();
  await sees(page, '2 unread');
  assert.equal(await newTags(page).count(), 2);

  gateway.recover();
  gateway.answer({ path: 'mailing-messages/1/attachments', status: 500, times: 9 });
  await visible(page, 'Summer camp: places are open').tap();
  await visible(page, 'Try again').waitFor();
  await sees(page, 'A day at the camp');
});

journey('all letters are read at once, also when the answer gets lost', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open(MAILS);
  await sees(page, '2 unread');
  gateway.answer({ method: 'POST', path: 'user-view-records', drop: true, times: 3 });
  await page.getByLabel('Options').tap();
  await tap(page, 'Mark all as read');
  await eventually(async () => assert.equal(await newTags(page).count(), 0));
  assert.equal(await page.locator('ion-toast').count(), 0);
  await pullDown(page);
  await eventually(async () => assert.equal(await newTags(page).count(), 2));
});

journey('letters that came while the phone was in the pocket', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open(MAILS);
  await sees(page, '40 messages');
  const mail = {
    content: '<p>Hello</p>',
    content_preview: '<p>Hello</p>',
    seen_by: [],
    last_sent_at: '2099-01-01 09:00:00',
  };
  await comeBack(page, () => {
    for (let id = 501; id <= 507; id++) gateway.put('mailing-messages', id, { ...mail, subject: `Letter ${id}` });
  });
  for (const id of [507, 501]) await sees(page, `Letter ${id}`);
  await sees(page, '47 messages');
  await sees(page, '9 unread');
  await inboxTab(page).getByText('12').waitFor();
});

journey('without the right to read mails there are none', { signedIn: 'bob' }, async ({ page, gateway, open }) => {
  gateway.put('users', 8, { rights: { modules: { events: 'read' } } });
  await open('/in-club/inbox');
  await sees(page, 'Notifications');
  await page.locator('qor-notification-item').first().waitFor();
  assert.equal(await page.getByText('Mails', { exact: true }).count(), 0);
  await open(MAILS);
  await sees(page, 'You cannot access this page.');
});

journey('wrong addresses and hostile letters do no harm', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  page.on('dialog', (message) => assert.fail(`a script has run: ${message.message()}`));
  const attack = '<img src=x onerror=alert(1)><script>alert(2)</script><a href="javascript:alert(3)">tap</a>';
  const content = `${attack}<form action="/x"><input></form><table width="5000"><tr><td>wide</td></tr></table>`;
  gateway.put('mailing-messages', 504, {
    subject: attack,
    content,
    content_preview: attack,
    seen_by: [],
    last_sent_at: '2099-01-01 09:00:00',
  });
  gateway.put('mailing-attachments', 'evil', {
    mailing_message_id: 504,
    type: 'file',
    relation_id: 1,
    name: '<b>x</b>.pdf',
  });
  gateway.put('notifications', 915, { member_id: 71, type: 0, body: attack, created_at: '2099-01-01 09:00:00' });
  await open('/in-club/inbox');
  await sees(page, attack);
  await open(`${MAILS}/504`);
  await sees(page, attack);
  await visible(page, /^tap$/).tap();
  await sees(page, '<b>x</b>.pdf');
  const article = page.locator('qor-mailing-message-detail-page-content article');
  assert.ok(((await article.boundingBox())?.width ?? 999) < 390);
  assert.equal(await article.locator('script, input, form').count(), 0);

  await open(`${MAILS}/index`);
  await sees(page, 'Message detail');
  await open(`${MAILS}/999999`);
  await sees(page, 'Dead end');
});
