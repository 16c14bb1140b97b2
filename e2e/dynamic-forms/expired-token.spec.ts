import assert from 'node:assert/strict';
import { field as describe } from '../../gateway/forms/items.ts';
import { eventually, journey, sees } from '../lib/journey.ts';
import { choose, field, openForm } from './described-form.ts';

const form = 'samples/every-field';
const codeList = (name: string, label: string, select_enum: string) =>
  describe('select', name, label, { options: { select_options_type: 3, select_enum } });

journey('the token expires between a form and its lists', { signedIn: 'max' }, async (stage) => {
  const { gateway, page } = stage;
  const refused: string[] = [];
  let oldToken: string | undefined;
  await page.route(/\/(enums|countries|languages)\b/, async (route) => {
    const { authorization } = await route.request().allHeaders();
    oldToken ??= authorization;
    if (authorization !== oldToken) return route.continue();
    refused.push(route.request().url());
    const headers = {
      'Access-Control-Allow-Origin': '*',
      'Access-Control-Expose-Headers': 'Server',
      Server: 'qor-tarnfold-backend',
    };
    return route.fulfill({ status: 401, headers, json: { type: 'ExpiredAccessToken', message: 'Old' } });
  });
  await openForm(stage, form, {
    items: [
      codeList('gender', 'Gender', 'gender'),
      codeList('method', 'Method', 'payment_method'),
      describe('address', 'address', 'Address', { raw: { country_id: 'gb', city: 'Riverside' } }),
      describe('text', 'title', 'Title', {
        multilingual_type: 1,
        value: { raw: { en: 'Camp' }, type: 'Multilingual<String>' },
      }),
    ],
  });
  await sees(page, 'United Kingdom');
  await eventually(async () => assert.equal(await field(page, 'Title').inputValue(), 'Camp'));
  await choose(page, 'Gender', 'Female');
  await choose(page, 'Method', 'Cash');
  assert.ok(refused.length > 0);
  assert.equal(gateway.requests({ method: 'POST', path: 'auth/tokens' }).length, 1);
  assert.equal(await page.locator('ion-toast').count(), 0);
});
