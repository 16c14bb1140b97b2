import assert from 'node:assert/strict';
import { eventually, journey } from '../lib/journey.ts';
import { EventForm } from './event-form.ts';

const NONE = { phone: null };

for (const updateOn of ['change', 'blur']) {
  journey(`a number is typed and saved at once, on ${updateOn}`, { signedIn: 'max' }, async (stage) => {
    const { page, gateway } = stage;
    gateway.answer({ path: 'dial-codes', delay: 5000, times: 99 });
    const form = await EventForm.open(stage, NONE, updateOn);
    await form.field('Phone').focus();
    await page.keyboard.type('777123456');
    assert.equal((await form.save())['phone'], '(+420)777123456');

    gateway.recover();
    // As a phone copies it from its contacts.
    await form.field('Phone').fill('\u202d00421 905 111 222\u202c');
    await page.getByRole('button', { name: 'Dial code +421' }).locator('img').waitFor();
    assert.equal(await form.field('Phone').inputValue(), ' 905 111 222');
    assert.equal((await form.save())['phone'], '(+421) 905 111 222');
  });
}

journey('a number stays whole while the gateway knows no dial codes', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  gateway.answer({ path: 'dial-codes', status: 500, times: 99 });
  const form = await EventForm.open(stage, NONE);
  await form.field('Phone').focus();
  await page.keyboard.type('+421905111222');
  await page.locator('.dial-code .placeholder').waitFor();
  assert.equal((await form.save())['phone'], '(+420)+421905111222');

  gateway.recover();
  await form.field('Phone').press('End');
  await page.keyboard.type('3');
  await page.getByRole('button', { name: 'Dial code +421' }).waitFor();
  assert.equal((await form.save())['phone'], '(+421)9051112223');
});

journey('a dial code is typed in front of a number, or chosen', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  gateway.answer({ path: '/server/flags/sk', status: 404, times: 9 });
  const form = await EventForm.open(stage, { phone: '777 123 456' });
  await form.field('Phone').press('Home');
  await page.keyboard.type('+44');
  await page.getByRole('button', { name: 'Dial code +44' }).waitFor();
  assert.equal((await form.save())['phone'], '(+44)777 123 456');

  await page.getByRole('button', { name: 'Dial code +44' }).click();
  await page.getByPlaceholder('Search').fill('Slovakia');
  await page.getByRole('button', { name: '+421 Slovakia' }).click();
  await page.getByRole('button', { name: 'Dial code +421' }).waitFor();
  await page.locator('.dial-code .placeholder').waitFor();
  assert.equal((await form.save())['phone'], '(+421)777 123 456');
});

journey('a number without a dial code is not lost', { signedIn: 'max' }, async (stage) => {
  const form = await EventForm.open(stage, { phone: '777 123 456' });
  await form.pickOption('Position', 'Forward');
  assert.equal((await form.save())['phone'], '777 123 456');

  await form.field('Phone').press('End');
  await stage.page.keyboard.type('7');
  await stage.page.getByRole('button', { name: 'Save' }).click();
  await stage.page.getByText('Please enter a valid value.').waitFor();
  await form.field('Phone').and(stage.page.locator(':focus')).waitFor();
  await eventually(() => assert.equal(form.saved().length, 1));
});
