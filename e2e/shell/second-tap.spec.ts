import assert from 'node:assert/strict';
import { eventually, journey, visible } from '../lib/journey.ts';

journey('a second tap on "OK" reaches nothing beneath the question', { signedIn: 'ann' }, async ({ page, open }) => {
  await open('/in-club/inbox/notifications');
  await visible(page, 'Mark all as read').tap();
  const ok = page.locator('ion-alert').getByRole('button', { name: 'OK' });
  await ok.click({ trial: true });
  const box = await ok.boundingBox();
  assert.ok(box);
  const place = [box.x + box.width / 2, box.y + box.height / 2] as const;
  const isPageInReach = (): Promise<boolean> =>
    page.evaluate(([x, y]) => !!document.elementFromPoint(x, y)?.closest('ion-router-outlet'), place);
  await page.touchscreen.tap(...place);
  await page.locator('ion-alert').waitFor({ state: 'detached' });
  assert.equal(await isPageInReach(), false);
  await eventually(async () => assert.ok(await isPageInReach()));
});
