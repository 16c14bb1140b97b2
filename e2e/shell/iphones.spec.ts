import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { openTool, rows } from '../data-grid/grid.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { drag } from '../lib/phone.ts';
import { button, dialogStands, tap } from '../lib/steps.ts';

/** As on every iPhone that hasn't been told otherwise. */
const IPHONE = { iphone: true, motion: true };

/** A finger from the left edge leads back. */
const swipeBack = (page: Page): Promise<void> => drag(page, { x: 3, y: 420 }, { x: 370, y: 425 });

journey('a swipe back leaves a page, but no form with words', { signedIn: 'bob', ...IPHONE }, async (stage) => {
  const { page, open } = stage;
  await open('/in-club/profile-settings');
  await visible(page, 'Member profile').tap();
  await visible(page, 'Edit data').tap();
  const field = page.getByLabel('About me');
  await field.fill('Left back.');
  await (await field.elementHandle())?.waitForElementState('stable');
  const place = await field.boundingBox();
  await swipeBack(page);
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 600)));
  assert.deepEqual(await field.boundingBox(), place);
  assert.equal(await field.innerText(), 'Left back.');

  // Words that stay behind hold no other page.
  await page.getByRole('tab', { name: 'Events' }).tap();
  await sees(page, 'Are you sure to leave the page?');
  await tap(page, 'OK');
  await visible(page, 'All events').tap();
  await page.waitForURL('**/events/simple');
  // A page that still comes in can't be pushed away.
  await eventually(async () => {
    await swipeBack(page);
    assert.match(page.url(), /events$/);
  });

  // They still stand on their own, and hold it.
  await page.getByRole('tab').last().tap();
  await field.waitFor();
  await tap(page, 'Back');
  await sees(page, 'Are you sure to leave the page?');
});

journey('what is looked for stands beside the magnifying glass', IPHONE, async ({ page, open }) => {
  await open('/gallery/country-controls?look=ios');
  await page.locator('qor-ion-form-control-wrapper').first().tap();
  const bar = page.locator('ion-modal ion-searchbar');
  await bar.locator('input').tap();
  await page.keyboard.type('cze');
  // The field moves its text slowly.
  await eventually(async () => {
    const [icon, text] = await bar.evaluate((element) => {
      const [input, glass] = ['input', '.searchbar-search-icon'].map((part) => element.querySelector(part));
      if (!input || !glass) return [];
      const start = input.getBoundingClientRect().left + parseFloat(getComputedStyle(input).paddingInlineStart);
      return [glass.getBoundingClientRect().right, start];
    });
    assert.ok(icon && text && text >= icon, `The text begins at ${text}, the icon ends at ${icon}.`);
  }, 3000);
});

journey('saved data leads back to the profile on iOS 17.0', { signedIn: 'bob', ...IPHONE }, async ({ page, open }) => {
  await page.addInitScript(() => Reflect.deleteProperty(Element.prototype, 'checkVisibility'));
  await open('/in-club/profile-settings/profile/update');
  await page.getByLabel('About me').fill('Left back.');
  await tap(page, 'Save');
  await page.waitForURL('**/profile-settings/profile');
});

/** Between the lower end of a button and what lies below. */
const distance = async (upper: Locator, below: number): Promise<number> => {
  const box = await upper.boundingBox();
  return box ? below - box.y - box.height : NaN;
};

journey('buttons keep clear of the home bar once', { signedIn: 'max', ...IPHONE }, async ({ page, open }) => {
  await open('/in-club/profile-settings/management/members');
  await rows(page).getByRole('checkbox').first().click();
  const tabs = await page.locator('ion-tab-bar').boundingBox();
  const overTabs = await distance(page.getByRole('button', { name: 'Bulk actions' }), tabs?.y ?? NaN);
  assert.ok(overTabs > 0 && overTabs < 20, `${overTabs} px over the tab bar`);

  const keepsClear = async (name: string): Promise<void> => {
    await dialogStands(page);
    const overEnd = await distance(button(page, name), 844);
    assert.ok(overEnd >= 34 && overEnd < 50, `${name}: ${overEnd} px over the end of the screen`);
  };
  await openTool(page, 'Advanced filtering');
  await keepsClear('Show results');
  await open('/in-club/events');
  await visible(page, 'New event').click();
  await keepsClear('Create');
});
