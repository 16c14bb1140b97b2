import assert from 'node:assert/strict';
import { select } from '../../gateway/forms/items.ts';
import { choose, openForm, press, stored } from '../dynamic-forms/described-form.ts';
import { journey, sees } from '../lib/journey.ts';
import { EventForm } from './event-form.ts';

for (const updateOn of ['change', 'blur']) {
  journey(`every choice reaches the gateway, on ${updateOn}`, { signedIn: 'max' }, async (stage) => {
    const { page } = stage;
    const form = await EventForm.open(stage, {}, updateOn);
    await form.pickDay('Day', 'Tuesday, May 4');
    await form.pickDay('Kick-off', 'Wednesday, May 5');
    await form.pickDay('Camp from', 'Saturday, July 3');
    await form.field('Founded').click();
    await page.locator('ion-picker-column-option', { hasText: '1988' }).click();
    await form.press('OK');
    await form.field('Country').click();
    await page.locator('ion-modal').getByRole('button', { name: 'Austria' }).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await form.pickOption('Position', 'Defender');

    const { day, kick_off, camp, founded, country_id, position } = await form.save();
    assert.deepEqual(
      { day, kick_off, camp, founded, country_id, position },
      {
        day: '2027-05-04',
        kick_off: '2027-05-05 17:30:00',
        camp: { from: '2027-07-03', to: '2027-07-03' },
        founded: 1988,
        country_id: 'at',
        position: 'defender',
      },
    );
  });
}

journey('a choice can be taken back, except where one is needed', { signedIn: 'max' }, async (stage) => {
  const { page } = stage;
  const form = await EventForm.open(stage);
  await form.field('Kick-off').click();
  await form.press('Clear');
  await form.pickOption('Position', '-- Cancel selection --');
  const { kick_off, position } = await form.save();
  assert.deepEqual([kick_off, position], [null, null]);
  assert.deepEqual([await form.value('Kick-off'), await form.value('Position')], ['', '']);

  await form.field('Day').click();
  await page.getByRole('button', { name: 'Cancel' }).waitFor();
  assert.equal(await page.getByRole('button', { name: 'Clear' }).count(), 0);
});

journey('a choice that is no longer offered stays when its neighbour changes', { signedIn: 'max' }, async (stage) => {
  const { page, gateway } = stage;
  const days = select('days', 'Days', { we: 'Wednesday', fr: 'Friday' }, { is_multivalued: true, raw: ['mo', 'fr'] });
  await openForm(stage, 'samples/every-field', { items: [days] });
  await choose(page, 'Days', 'Wednesday');
  await press(page, 'Save');
  assert.deepEqual((await stored(gateway))['days'], ['mo', 'we', 'fr']);
});

journey('too many choices are counted as choices', { signedIn: 'max' }, async (stage) => {
  const settings = { is_multivalued: true, raw: ['mo', 'we', 'fr'], options: { max_values: 2 } };
  const days = select('days', 'Days', { mo: 'Monday', we: 'Wednesday', fr: 'Friday' }, settings);
  await openForm(stage, 'samples/every-field', { items: [days] });
  await press(stage.page, 'Save');
  await sees(stage.page, 'Please enter a valid value. Choose at most 2.');
});
