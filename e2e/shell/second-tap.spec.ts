import assert from 'node:assert/strict';
import { eventually, journey, visible } from '../lib/journey.ts';
import { button } from '../lib/steps.ts';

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

journey('a second tap reaches neither an opened photo nor what it has covered', { signedIn: 'ann' }, async (stage) => {
  const { page, open } = stage;
  await open('/in-club/boards/teams/5/posts/18');
  for (const [target, isOpen] of [
    [page.locator('qor-gallery-preview button').first(), true],
    [button(page, 'Close'), false],
  ] as const) {
    await target.click({ trial: true });
    const box = await target.boundingBox();
    assert.ok(box);
    const place = { x: box.x + box.width / 2, y: box.y + box.height / 2, isOpen };
    const reached = page.evaluate(reachedAtOnce, place);
    await page.touchscreen.tap(place.x, place.y);
    assert.equal(await reached, null);
  }
});

/** What lies at a place of the screen in the moment in which the gallery has opened or closed. */
const reachedAtOnce = ({ x, y, isOpen }: { x: number; y: number; isOpen: boolean }): Promise<string | null> =>
  new Promise((resolve) => {
    const look = (): unknown => {
      if (!!document.querySelector('qor-gallery-content') !== isOpen) return requestAnimationFrame(look);
      const found = document.elementFromPoint(x, y)?.closest('qor-gallery-content, ion-router-outlet');
      return resolve(found?.localName ?? null);
    };
    look();
  });
