import assert from 'node:assert/strict';
import { journey } from '../lib/journey.ts';

journey('a member is found by a part of the name', { signedIn: 'max' }, async ({ gateway, open, page }) => {
  gateway.answer({ path: 'members', delay: 1500 });
  await open('/gallery/member-lists');
  await page.locator('qor-member-control').getByText('Member').click();
  const search = page.getByPlaceholder('Search');
  await search.fill('Nov');
  await search.fill('Hart');
  await page.locator('ion-modal').getByText('Hartley Max').click();
  await page.locator('qor-member-control').getByText('Hartley Max').waitFor();
  const asked = gateway.requests({ path: /\/members$/ }).flatMap(({ query }) => query.suggest ?? []);
  assert.deepEqual(asked, ['Hart']);
});

journey("a team's birthdays lead to the members", { signedIn: 'bob' }, async ({ open, page }) => {
  await open('/gallery/member-lists');
  await page.locator('qor-birthday-members-list ion-item', { hasText: /Pike Freya.*today/ }).click();
  await page.locator('ion-modal').getByText('Pike Freya').waitFor();
});
