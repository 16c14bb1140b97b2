import { putEvent } from '../../events/put-event.ts';
import { sees } from '../../lib/journey.ts';
import { closeDialog, dialogStands } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

walk('answers to an event', { signedIn: 'ann' }, async ({ page, gateway, open }, look) => {
  putEvent(gateway, 9001, { name: 'Evening run', event_type_id: 1 });
  putEvent(gateway, 9002, {
    name: 'Cup final',
    event_type_id: 2,
    purpose: 'nomination',
    payment_groups: [{ id: 901, amount: 12, currency_id: 'GBP' }],
  });
  gateway.put('event-attendances', 9002, { event_id: 9002, member_id: 71, is_player: true, is_approved: true });
  const answer = (event: string, text: string) =>
    page.locator('qor-event-item', { hasText: event }).getByRole('button', { name: text }).click();

  await open('/in-club/events/simple');
  await answer('Evening run', 'choose option');
  await page.getByRole('radio', { name: 'Ill' }).waitFor();
  await look('choice');
  await page.getByRole('radio', { name: 'Ill' }).click();
  await dialogStands(page);
  await look('excuse');
  await closeDialog(page);

  await open('/in-club/events/nomination/9002');
  await page.getByRole('button', { name: 'Accept' }).click();
  await sees(page, /you will be asked to pay 12/);
  await dialogStands(page);
  await look('nomination that costs something');
});

walk('the events of a team', { signedIn: 'bob' }, async ({ page, open }, look) => {
  await open('/in-club/boards/teams/9/events');
  await page.locator('qor-event-item').first().waitFor();
  await look('events');
  await open('/in-club/boards/teams/9#calendar');
  await page.getByRole('button', { name: 'Next month' }).waitFor();
  await look('calendar');
});
