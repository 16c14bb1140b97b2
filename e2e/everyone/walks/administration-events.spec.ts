import { rows } from '../../data-grid/grid.ts';
import { putEvent } from '../../events/put-event.ts';
import { sees, visible } from '../../lib/journey.ts';
import { tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

const MANAGEMENT = '/in-club/profile-settings/management';
const COLUMNS = ['name', 'range_from', 'event_targeting', 'attendance_state', 'is_repetitive', 'visible_on_web'];

walk('looking after the club’s events', { signedIn: 'max' }, async ({ page, open, gateway }, look) => {
  putEvent(gateway, 9001, {
    name: 'A camp for everybody who has played in the tournament of the last summer',
    purpose: 'application',
    is_archived: true,
    team_ids: [1, 2, 3, 4, 5],
    training_group_ids: [1],
  });
  putEvent(gateway, 9002, { name: 'A cup final', purpose: 'nomination', capacity_main: 14 });
  const defaults = { properties: COLUMNS, sorts: ['name'] };
  gateway.put('data-view-schemas', 'management_events', { defaults });
  await open(`${MANAGEMENT}/events`);
  await sees(page, 'Restricted by groups');
  await look('events');
  await rows(page).nth(1).locator('qor-table-row-menu button').click();
  await visible(page, 'Move to another season').click();
  await page.getByRole('combobox', { name: 'Season' }).click();
  await page.getByRole('radio', { disabled: false }).first().click();
  await tap(page, 'OK');
  await sees(page, /^Under/);
  await look('another season');
});

walk('looking after the reasons for cancelling', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open(`${MANAGEMENT}/settings/event-cancellation-types`);
  await sees(page, 'Required note');
  await look('reasons');
  await tap(page, 'Create');
  await page.getByRole('combobox', { name: 'Note' }).waitFor();
  await look('a new reason');
});
