import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openTool, rows, search } from '../data-grid/grid.ts';
import { choose } from '../events/event-form.ts';
import { putEvent } from '../events/put-event.ts';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { tap } from '../lib/steps.ts';

const EVENTS = '/in-club/profile-settings/management/events';
const ROWS = { method: 'POST', path: 'data-views/management_events/rows' };

const rowRequests = (gateway: DemoGateway) => gateway.requests(ROWS);
const changesOf = (gateway: DemoGateway, id: number) =>
  gateway.requests({ method: 'PATCH', path: `management/events/${id}` }).map(({ body }) => body);

async function chooseFromRow(page: Page, action: string): Promise<void> {
  await rows(page).first().locator('qor-table-row-menu button').click();
  await page.getByText(action, { exact: true }).last().click();
}

journey('an event goes off the website, once that is stored', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  gateway.put('data-view-schemas', 'management_events', {
    defaults: { properties: ['name', 'visible_on_web', 'is_repetitive'], sorts: ['name'] },
  });
  await open(EVENTS);
  await search(page, 'barbecue');
  await eventually(async () => assert.equal(await rows(page).count(), 1));
  const toggle = rows(page).getByRole('switch');
  const isOn = async (expected: boolean) =>
    eventually(async () => assert.equal(await toggle.getAttribute('aria-checked'), String(expected)));
  const asked = rowRequests(gateway).length;

  await isOn(true);
  gateway.answer({ method: 'PATCH', path: 'management/events/4', status: 409, delay: 300, body: {} });
  await toggle.click();
  await isOn(false);
  await isOn(true);
  await toggle.click();
  await eventually(() => assert.equal(changesOf(gateway, 4).length, 2));
  await isOn(false);
  assert.deepEqual(changesOf(gateway, 4), [{ visible_on_web: false }, { visible_on_web: false }]);
  assert.equal(rowRequests(gateway).length, asked, 'the list stays as it is');
  await open(EVENTS);
  await isOn(false);
});

journey('events are filtered, and stay so after a restart', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  const filters = () =>
    rowRequests(gateway)
      .at(-1)
      ?.filters?.filter(({ f }) => f[0] !== 'can');
  await open(EVENTS);
  await openTool(page, 'Advanced filtering');
  await tap(page, 'Add filter');
  await visible(page, 'Cancelled events').click();
  await sees(page, 'Event cancelled');
  await tap(page, 'Add filter');
  await page.getByText('Place', { exact: true }).last().click();
  await choose(page, 'Choose place', 'Riverside Ground');
  await visible(page, 'Include all parts of the selected locations as well').click();
  await sees(page, '1 result');
  await tap(page, 'Show results');
  await sees(page, 'Friendly against Oakfield United');
  await sees(page, 'Event canceled');
  const cancelled = [
    { f: ['is_archived'], o: 'eq', v: true },
    { f: ['ancestor_place_id'], o: 'in', v: [10] },
  ];
  assert.deepEqual(filters(), cancelled);
  await open(EVENTS);
  await sees(page, 'Friendly against Oakfield United');
  assert.deepEqual(filters(), cancelled);

  await rows(page).first().locator('qor-table-row-menu button').click();
  await sees(page, 'Restore');
  assert.equal(await page.getByText('Event detail').count(), 0);
  await visible(page, 'Restore').click();
  await tap(page, 'OK');
  await eventually(async () => assert.equal(await rows(page).count(), 0));
});

journey('an event moves to another season', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  putEvent(gateway, 9001, { name: 'Cup final', purpose: 'nomination', team_ids: [5], season_id: 1 });
  await open(EVENTS);
  await search(page, 'Cup final');
  await eventually(async () => assert.equal(await rows(page).count(), 1));
  await chooseFromRow(page, 'Move to another season');
  await tap(page, 'Confirm');
  await sees(page, /required/i);
  await page.getByRole('combobox', { name: 'Season' }).click();
  await sees(page, /currently set/);
  await page.getByRole('radio', { disabled: false }).first().click();
  await tap(page, 'OK');
  await sees(page, 'Under 15s');
  assert.equal(await page.getByText('Entire club').count(), 0);
  await visible(page, 'Under 15s').click();
  const asked = rowRequests(gateway).length;
  await tap(page, 'Confirm');
  await page.locator('qor-update-event-season-form').waitFor({ state: 'detached' });
  assert.equal(changesOf(gateway, 9001).length, 1);
  const [{ season_id, team_ids }] = changesOf(gateway, 9001) as { season_id: number; team_ids: number[] }[];
  assert.equal(season_id, 2);
  assert.equal(team_ids.length, 1);
  await eventually(() => assert.equal(rowRequests(gateway).length, asked + 1));
});

journey('nobody else sees the lists of the staff', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open('/in-club/profile-settings');
  await sees(page, 'Payments');
  assert.equal(await page.getByText('Cancellation reasons').count(), 0);
  await open(EVENTS);
  await eventually(() => assert.ok(!page.url().includes('management/events')));
  assert.equal(rowRequests(gateway).length, 0);
});

journey('everybody who comes to an event gets the e-mail', { signedIn: 'max' }, async ({ page, gateway, open }) => {
  const path = 'management/events/9001/attendances';
  const confirmed = { is_approved: true, event_id: 9001, is_attending: true };
  putEvent(gateway, 9001, { name: 'Cup final', purpose: 'nomination' });
  gateway.put('event-attendances', 9101, { ...confirmed, member_id: 71 });
  gateway.put('event-attendances', 9102, { ...confirmed, member_id: 72, is_attending: false });
  gateway.put('event-attendances', 9103, { ...confirmed, member_id: 81 });
  await open(EVENTS);
  await search(page, 'Cup final');
  await eventually(async () => assert.equal(await rows(page).count(), 1));

  gateway.answer({ method: 'GET', path, drop: true, times: 99 });
  await chooseFromRow(page, 'Add attendants into e-mail');
  await sees(page, 'Try again');
  gateway.recover();
  await visible(page, 'Try again').click();
  await sees(page, /approved members \(2\)/);
  await page.getByRole('combobox', { name: 'Mailing message' }).click();
  assert.equal(await page.getByText(/Autumn news/).count(), 0, 'that one has been sent');
  await page.getByRole('radio', { name: /^Kit day/ }).click();
  await tap(page, 'OK');
  await tap(page, 'Confirm');
  await sees(page, 'The bulk action was successfully applied on 2 entries');
  await page.locator('qor-add-attendants-to-mailing-message-form').waitFor({ state: 'detached' });
  const sent = gateway.requests({ method: 'POST', path: 'management/bulk/members' }).at(-1)?.body;
  const filters = [{ f: ['id'], o: 'in', v: [71, 81] }];
  assert.deepEqual(sent, { operation: 'add:mailing_message', filters, data: { mailing_message_id: 1 } });
});
