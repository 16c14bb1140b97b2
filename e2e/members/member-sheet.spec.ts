import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { Page } from 'playwright-core';
import { journey, sees, visible } from '../lib/journey.ts';

const face = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

describe("a member's sheet", () => {
  journey('opens once for two taps, about the member tapped last', { signedIn: 'bob' }, async (stage) => {
    const { gateway, open, page } = stage;
    gateway.put('members', 81, { instagram_profile: 'javascript:alert(1)' });
    await open('/gallery/member-sheet');
    const faces = await Promise.all(['Novak Emily', 'Turner Bob'].map((name) => face(page, name).elementHandle()));
    // Before the first sheet stands.
    await page.evaluate((buttons) => {
      for (const button of buttons) (button as HTMLElement | null)?.click();
    }, faces);
    await sees(page, 'Basic information');
    await page.waitForFunction(() => document.querySelectorAll('ion-modal').length === 1);
    const sheet = page.locator('ion-modal');
    for (const text of ['Turner Bob', 'Call', 'Other data', 'Custom fields', 'Shirt size']) {
      await sheet.getByText(text).first().waitFor();
    }
    let opened = 0;
    page.context().on('page', () => opened++);
    await sheet.getByText('Show profile').first().dispatchEvent('click');
    assert.equal(opened, 0);
  });

  journey('keeps private what is private', { signedIn: 'bob' }, async ({ gateway, open, page }) => {
    gateway.put('member-representatives', 7, { last_name: '<b>Eve</b>', first_name: '' });
    await open('/gallery/member-sheet');
    await face(page, 'Novak Emily').click();
    const sheet = page.locator('ion-modal');
    await sheet.getByText('<b>Eve</b>').waitFor();
    assert.equal(await sheet.getByText(/Other data|Custom fields|emily.novak/).count(), 0);
    await sheet.getByText('Novak Karel').dispatchEvent('click');
    await sees(page, 'The representative has no contacts');
  });

  journey('says when there is nothing to be had', { signedIn: 'bob' }, async ({ gateway, open, page }) => {
    gateway.answer({ path: 'members/101', status: 404 });
    await open('/gallery/member-sheet');
    await face(page, 'Hartley Max').click();
    await visible(page, 'Try again').click();
    await sees(page, 'Call');
    assert.match(page.url(), /gallery/);
    assert.equal(gateway.requests({ path: 'members/101' }).length, 2);
  });

  journey('stands without the fields that are refused', { signedIn: 'bob' }, async ({ gateway, open, page }) => {
    gateway.answer({ path: 'members/custom_data', status: 403, body: { type: 'Unauthorized' } });
    await open('/gallery/member-sheet');
    await face(page, 'Turner Bob').click();
    await page.locator('ion-modal qor-dynamic-readonly-form-page').getByText('Try again').dispatchEvent('click');
    await sees(page, 'Shirt size');
  });
});
