import { choose, chooseFromMenu, dayInDays, field, pickDay } from '../../events/event-form.ts';
import { inHours, putEvent } from '../../events/put-event.ts';
import { sees, visible } from '../../lib/journey.ts';
import { closeDialog, dialog, dialogStands, tap } from '../../lib/steps.ts';
import { walk } from '../walk.ts';

const SECTIONS = ['Description', 'Recurring event', 'Capacity', 'Reminder before event', 'Attachments'];

walk('planning an event', { signedIn: 'max' }, async ({ page, open, gateway }, look) => {
  const range = { from: inHours(0), to: inHours(72) };
  putEvent(gateway, 9001, { name: 'Mowing the grass of the whole ground', place_id: 10, range });
  await open('/in-club/events');
  await visible(page, 'New event').click();
  await choose(page, 'Event type', 'Meeting');
  await pickDay(page, 'Starts', dayInDays(1));
  await choose(page, 'Place', 'Riverside Ground');
  await sees(page, 'Warning');
  await look('new event');
  for (const section of SECTIONS) await tap(page, section);
  await sees(page, 'Upload file');
  await look('everything that an event may have');
  await visible(page, 'Show').click();
  await sees(page, /Mowing/);
  await look('events at the same place');
  await tap(page, 'Close');
  await sees(page, 'Upload file');
  await tap(page, 'Create');
  await sees(page, 'Under 10s');
  await look('whom an event is for');
});

walk('changing an event', { signedIn: 'max' }, async ({ page, open, gateway }, look) => {
  const training = { name: 'Running', event_type_id: 1, group_uuid: 'a-repetition' };
  putEvent(gateway, 9001, training);
  putEvent(gateway, 9002, { ...training, range: { from: inHours(192), to: inHours(193) } });
  const openForm = async (item: string, text: string | RegExp): Promise<void> => {
    await open('/in-club/boards/teams/5/events/9001');
    await chooseFromMenu(page, item);
    await sees(page, text);
  };
  await openForm('Edit', /Apply changes/);
  await look('one event of a repetition');
  await openForm('Cancel', 'The event will show as cancelled to members.');
  await choose(page, 'Canceled reason', 'Weather');
  await field(page, 'Note').waitFor();
  await look('cancelling');
  await openForm('Delete', /permanently deleted/);
  await look('deleting');
  await open('/in-club/events');
  await visible(page, 'Bulk attendance or excuse').click();
  await field(page, 'My attendance').waitFor();
  await look('one answer for a period');
});

const OTHER_FORMS = ['Attachments', 'Convert', 'Copy', 'Excuse', 'Export'];

walk('other forms about events', { signedIn: 'max' }, async ({ page, open }, look) => {
  await open('/gallery/event-planning');
  for (const form of OTHER_FORMS) {
    await tap(page, form);
    await dialogStands(page);
    await dialog(page).locator('form').first().waitFor();
    await look(form);
    await closeDialog(page);
  }
});
