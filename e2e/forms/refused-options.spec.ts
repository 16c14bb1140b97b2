import assert from 'node:assert/strict';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { closeDialog, dialogStands } from '../lib/steps.ts';
import { field } from '../events/event-form.ts';

/** Each in a form that nobody has touched yet. */
const CHOOSERS = [
  { at: '/in-club/events', opens: 'New event', label: 'Event type', path: 'event-types' },
  { at: '/gallery/payment-forms', opens: 'Payer 52', label: 'Member', path: 'members' },
];

const REFUSALS = [[403, 'Unauthorized'], [404], [500]] as const;

for (const [status, type] of REFUSALS) {
  journey(`a form stays open when its options are answered with ${status}`, { signedIn: 'max' }, async (stage) => {
    const { page, gateway, open } = stage;
    for (const { at, opens, label, path } of CHOOSERS) {
      await open(at);
      await visible(page, opens).click();
      await field(page, label).waitFor();
      await dialogStands(page);
      gateway.answer({ path, status, body: { type, message: 'No' }, times: 99 });
      await field(page, label).click();
      await sees(page, 'Try again');
      assert.equal(await page.locator('ion-toast').count(), 0);
      gateway.recover();
      await visible(page, 'Try again').click();
      await eventually(async () => assert.ok(await page.locator('qor-option-chooser ion-item').count()));
    }
  });
}

journey('a dialog stays open although its first question is refused at once', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  await open('/in-club/boards/teams/5/posts/19');
  for (const [status, type] of REFUSALS) {
    await visible(page, '30 votes').waitFor();
    gateway.answer({ path: 'posts/19/votes', status, body: { type, message: 'No' }, times: 99 });
    await visible(page, '30 votes').tap();
    await sees(page, 'Try again');
    gateway.recover();
    await visible(page, 'Try again').click();
    await sees(page, /Didn't vote/);
    await closeDialog(page);
  }
});
