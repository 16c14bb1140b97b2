import assert from 'node:assert/strict';
import { describe } from 'node:test';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { phoneEvent } from '../lib/phone.ts';
import { tap } from '../lib/steps.ts';
import { shortLink } from '../shell/short-link.ts';
import { logIn, offer, storedClubs, typeAppCode } from './steps.ts';

const ANN = { id: 7, child: 'Novak Oliver', childId: 72 };

describe('a user with two children', () => {
  journey('chooses one after the first login', {}, async ({ page, gateway, open }) => {
    offer(gateway, 3);
    await open();
    await tap(page, 'Add my club');
    await typeAppCode(page, '123456');
    await logIn(page, 'ann@example.org');
    await sees(page, 'Choose member');
    await page.reload();
    // Their faces help to choose, though nobody acts yet.
    const row = page.locator('qor-selectable-list-item').filter({ hasText: ANN.child });
    await row.locator('img').waitFor();
    await row.click();
    await page.getByRole('tab', { name: 'Oliver' }).waitFor();

    const [choice] = gateway.requests({ method: 'POST', path: 'auth/tokens' });
    assert.deepEqual(choice.body, { member_id: ANN.childId });
    assert.deepEqual(gateway.requests({ method: 'DELETE', path: 'auth/sessions' }), []);
    const refused = gateway.requests().filter(({ status }) => status === 401);
    assert.deepEqual(refused, []);
    await page.reload();
    await page.getByRole('tab', { name: 'Oliver' }).waitFor();
  });

  journey('changes to the other by two quick taps', { signedIn: 'ann' }, async ({ page, open }) => {
    await open();
    const ownTab = page.getByRole('tab', { name: 'Emily' });
    await ownTab.dblclick();
    await sees(page, 'Switch member');
    const rows = page.locator('ion-modal qor-selectable-list-item');
    const emily = rows.filter({ hasText: 'Novak Emily' });
    assert.equal(await emily.getByRole('checkbox').isDisabled(), true);
    await emily.locator('qor-badge').waitFor();
    await rows.filter({ hasText: ANN.child }).click();
    await page.getByRole('tab', { name: 'Oliver' }).waitFor();
  });

  journey(
    'reloads the members by pulling down, and can leave',
    { signedIn: { person: 'ann', memberId: null } },
    async (stage) => {
      const { page, gateway, open } = stage;
      gateway.put('users', ANN.id, { member_ids: [] });
      await open();
      await sees(page, "There's nothing here");
      gateway.put('users', ANN.id, { member_ids: [71, 72] });
      gateway.answer({ path: 'auth/current', drop: true, times: 99 });
      await tap(page, 'Try again');
      await sees(page, "This didn't go right");
      await page.waitForURL('**/choose-member');
      gateway.recover();
      await tap(page, 'Try again');
      await sees(page, ANN.child);

      gateway.answer({ method: 'DELETE', path: 'auth/sessions', delay: 60_000 });
      await tap(page, 'Log out');
      await tap(page, 'Cancel');
      await sees(page, ANN.child);
      await tap(page, 'Log out');
      await tap(page, 'OK');
      await page.waitForURL('**/club-manager');
      assert.doesNotMatch(await storedClubs(page), /ann@/);
      const everything = await page.evaluate(() => JSON.stringify(localStorage));
      assert.doesNotMatch(everything, /eyJ/);
    },
  );
});

journey('an administrator acts for anybody', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  gateway.put('users', 10, { member_ids: [101, 81] });
  await open();
  await page.getByRole('tab').last().dblclick();
  const number = page.getByLabel('Member ID');
  await number.fill('81');
  await number.press('Enter');
  await eventually(() =>
    assert.deepEqual(
      gateway.requests({ method: 'POST', path: 'auth/tokens' }).map(({ body }) => body),
      [{ member_id: 81 }],
    ),
  );
});

journey(
  'a link for a login that is missing opens its form once',
  { signedIn: 'eve' },
  async ({ page, gateway, open }) => {
    await open();
    await page.getByRole('tab', { name: 'Eve', exact: true }).waitFor();
    await phoneEvent(page, 'url-open', {
      url: shortLink(gateway, { actionId: 'gpd', params: [55], userId: ANN.id, memberId: ANN.childId }),
    });
    const form = page.locator('qor-login-to-club-form');
    await form.getByText('FC Riverside').waitFor();
    assert.match(page.url(), /club-manager$/);
    await page.locator('ion-modal').getByRole('button', { name: 'Close' }).click();
    await form.waitFor({ state: 'detached' });
    await page.reload();
    await sees(page, 'Clubs without active registration');
    assert.equal(await form.count(), 0);
  },
);

journey('another child is no reason to lose a form without a question', { signedIn: 'ann' }, async ({ page, open }) => {
  await open('/in-club/profile-settings/profile/update');
  const firstName = page.getByLabel('First name').first();
  await firstName.fill('Emily Rose');
  await page.getByRole('tab', { name: 'Emily' }).dblclick();
  await visible(page, 'Novak Oliver').click();
  await sees(page, 'Any changes made will be discarded.');
  await page.getByRole('button', { name: 'Cancel', exact: true }).last().click();
  assert.equal(await firstName.inputValue(), 'Emily Rose');
});
