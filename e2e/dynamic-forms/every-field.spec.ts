import assert from 'node:assert/strict';
import { fieldsOf } from '../../gateway/forms/fields.ts';
import { type Item, field as describe, required } from '../../gateway/forms/items.ts';
import { eventually, journey } from '../lib/journey.ts';
import { ask, clubHeader } from '../lib/wire.ts';
import { field, openForm, press, stored } from './described-form.ts';

const form = 'samples/every-field';

journey('one save has the last word of every field', { signedIn: 'max' }, async (stage) => {
  const { gateway, page } = stage;
  const address = { country_id: 'gb', city: 'Riverside', postal_code: 'RV4 1FC', street: '4 Ferry Lane' };
  await openForm(stage, form, {
    items: [
      required(describe('text', 'name', 'Name', { raw: 'Ann' })),
      describe('integer', 'count', 'Number', { raw: 3 }),
      describe('boolean', 'news', 'Newsletter', { is_required: true, raw: false, options: { toggle_switch: true } }),
      describe('date', 'birthdate', 'Date of birth', { raw: '2001-05-09' }),
      describe('phone', 'phone', 'Phone', { raw: '(+420)777123456', options: { default_dial_code: '44' } }),
      describe('richText', 'bio', 'About', { raw: '<p>Plays</p>' }),
      describe('address', 'address', 'Address', { raw: { ...address, register_id: null } }),
      describe('text', 'hidden', 'Hidden', { raw: 'unseen', is_visible: false }),
      describe('text', 'fixed', 'Fixed', { raw: 'Member 5', disabled_type: 1 }),
      describe('text', 'shown', 'Shown', { raw: 'Since 1921', disabled_type: 2 }),
    ],
  });
  await page.getByText('Newsletter').click();
  await field(page, 'Date of birth').click();
  await page
    .locator('ion-datetime')
    .getByRole('button', { name: /10 May|May 10/ })
    .click();
  await page.getByRole('button', { name: 'OK' }).click();
  await field(page, 'Phone').fill('777000111');
  await field(page, 'About').click();
  await page.keyboard.press('End');
  await page.keyboard.type(' left back');
  await field(page, 'Postcode').fill('RV5 2AB');
  await press(page, 'Save');
  assert.deepEqual(await stored(gateway), {
    name: 'Ann',
    count: 3,
    news: true,
    birthdate: '2001-05-10',
    phone: '(+420)777000111',
    bio: '<p>Plays left back</p>',
    address: { ...address, postal_code: 'RV5 2AB', register_id: null },
    hidden: 'unseen',
    fixed: 'Member 5',
  });
});

journey('a form that nobody has changed comes back as it was', { signedIn: 'max' }, async (stage) => {
  const { gateway, page } = stage;
  await openForm(stage, form);
  await eventually(async () => assert.equal(await page.locator('qor-dynamic-form-field > :empty').count(), 0), 20_000);
  await press(page, 'Save');
  const data = await stored(gateway);
  const { body } = await ask(gateway, `GET forms/${form}`, { headers: clubHeader(gateway) });
  const fields = [...fieldsOf((body as { form: { items: Item[] } }).form.items, {}).values()];
  assert.ok(fields.length > 30);
  for (const { name, value, disabled_type } of fields) {
    // The name of a country is only for reading.
    const { country_name: _, ...raw } = (value.raw ?? {}) as Record<string, unknown>;
    assert.deepEqual(data[name], disabled_type === 2 ? undefined : name === 'address' ? raw : value.raw, name);
  }
});

/** What the controls of a form ask for by themselves. */
const READ_BY_CONTROLS = [
  'countries',
  'dial-codes',
  'flags/',
  'enums/',
  '/data/',
  'languages',
  'consents',
  'icons',
  'images/',
];

for (const [status, type] of [[403, 'Unauthorized'], [404], [500]] as const) {
  journey(`a form stands when its controls are answered with ${status}`, { signedIn: 'max' }, async (stage) => {
    const { gateway, page } = stage;
    const body = { type, message: 'No' };
    for (const path of READ_BY_CONTROLS) gateway.answer({ path, status, body, times: 99 });
    await openForm(stage, form);
    for (const path of ['countries', 'dial-codes'])
      await eventually(() => assert.ok(gateway.requests({ path }).length, path));
    await page.waitForTimeout(300);
    await field(page, 'Text').fill('Still here');
    assert.equal(await page.locator('ion-toast').count(), 0);
  });
}
