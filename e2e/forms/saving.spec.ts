import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { offer, typeAppCode } from '../club-access/steps.ts';
import { eventually, journey, sees } from '../lib/journey.ts';
import { tap } from '../lib/steps.ts';

const attempts = async (page: Page): Promise<number> => JSON.parse(await page.locator('output').innerText()).length;

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });

async function openFilledForm(page: Page, answer: string): Promise<void> {
  await page.getByText(answer).click();
  await field(page, 'Name').fill('Ann');
  await page.getByText('I agree').click();
}

journey('wrong, refused, accepted', { signedIn: 'max' }, async ({ page, open }) => {
  await open('/gallery/forms-in-dialogs');
  await page.getByText('Refuses two fields first').click();
  await field(page, 'Name').waitFor();
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  await eventually(async () => assert.equal(await page.getByText('This item is required.').count(), 2));
  await field(page, 'Name').and(page.locator(':focus')).waitFor();
  assert.equal(await attempts(page), 0);

  await page.keyboard.type('Ann');
  await page.getByText('I agree').click();
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  const list = page.getByRole('alert').filter({ hasText: 'One a day' });
  await list.waitFor();
  assert.match(await list.innerText(), /Name: Closed\s+One a day/);
  await page.locator('qor-form-control-errors', { hasText: 'Closed' }).waitFor();
  await field(page, 'Name').and(page.locator(':focus')).waitFor();

  await page.keyboard.type('a');
  await eventually(async () => assert.equal(await page.getByText('Closed').count(), 0));
  assert.equal(await field(page, 'Name').inputValue(), 'Anna');
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  assert.equal(await attempts(page), 2);
});

journey('Enter twice saves once', { signedIn: 'max' }, async ({ page, open }) => {
  await open('/gallery/forms-in-dialogs');
  await openFilledForm(page, 'Saves it');
  await field(page, 'Name').press('Enter');
  await field(page, 'Name').press('Enter');
  // At once: on a slow machine the dialog may close before a tap arrives.
  await page.locator('[slot=end] qor-dialog-icon').evaluateAll((icons) => (icons as HTMLElement[])[0]?.click());
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  assert.equal(await attempts(page), 1);
});

for (const answer of ['Is busy first', 'Isn’t reached first']) {
  journey(`nothing is lost when the gateway ${answer}`, { signedIn: 'max' }, async ({ page, open }) => {
    await open('/gallery/forms-in-dialogs');
    await openFilledForm(page, answer);
    await field(page, 'Name').press('Enter');
    const busy = page.locator('[aria-busy=true]');
    await busy.first().waitFor();
    await busy.first().waitFor({ state: 'detached' });
    await page.locator('qor-close-dialog-icon').click();
    await sees(page, 'Any changes made will be discarded.');
    await page.getByRole('button', { name: 'Cancel' }).click();
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    assert.equal(await field(page, 'Name').inputValue(), 'Ann');

    await field(page, 'Name').press('Enter');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    assert.equal(await attempts(page), 2);
  });
}

journey('an untouched form closes without a question', { signedIn: 'max' }, async ({ page, open }) => {
  await open('/gallery/forms-in-dialogs');
  await page.getByText('Saves it').click();
  await page.getByRole('dialog').waitFor();
  await page.locator('qor-close-dialog-icon').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

journey('Enter, still pressed for one dialog, leaves the next one open', {}, async ({ page, gateway, open }) => {
  offer(gateway, 3);
  await open();
  await tap(page, 'Add my club');
  await typeAppCode(page, '123456');
  await page.locator('qor-login-to-club-form').waitFor();
  await page.getByRole('dialog', { name: 'Login' }).and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Enter');
  await eventually(async () => assert.equal(await page.locator('ion-modal').count(), 1));
  await page.getByLabel('E-mail').fill('ann@example.org');
});
