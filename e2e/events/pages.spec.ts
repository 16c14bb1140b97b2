import assert from 'node:assert/strict';
import { eventually, journey, openTab, sees, visible } from '../lib/journey.ts';
import { comeBack } from '../lib/phone.ts';
import { dialog, tab, tap } from '../lib/steps.ts';
import { inHours, putEvent } from './put-event.ts';

const POSTS = { method: 'POST', path: 'event-attendances' };

journey(
  'an answer on the page of an event shows in the list, once, and can be taken back there',
  { signedIn: 'ann' },
  async (stage) => {
    const { page, gateway, open } = stage;
    putEvent(gateway, 9001, { name: '<img src=x onerror=alert(1)> {name}' });
    await open('/in-club/events/simple');
    await visible(page, '<img src=x onerror=alert(1)> {name}').click();
    gateway.answer({ ...POSTS, delay: 500 });
    await tap(page, 'interested');
    await sees(page, 'Confirm your interest in "<img src=x onerror=alert(1)> {name}".');
    await tap(page, 'OK');
    // A change of mind waits until the first answer has arrived.
    await page.getByRole('button', { name: 'not interested' }).click({ force: true });
    await sees(page, /I'm interested in attending/);
    assert.equal(gateway.requests(POSTS).length, 1);
    await page.goBack();
    const row = page.locator('qor-event-item', { hasText: 'onerror' }).filter({ visible: true });
    const figure = row.locator('qor-event-tags');
    await figure.getByText('1', { exact: true }).waitFor();
    await row.getByRole('button', { name: /^interested, / }).click();
    await page.getByRole('radio', { name: 'not interested' }).click();
    await tap(page, 'OK');
    await figure.getByText('0', { exact: true }).waitFor();
  },
);

journey('whoever takes out the phone again sees when a training is now', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const move = (name: string) => () => gateway.put('events', 9001, { name });
  putEvent(gateway, 9001, { name: 'Sprints', range: { from: inHours(1), to: inHours(2) } });
  await open('/in-club/events/simple/9001');
  await sees(page, 'Sprints');
  await comeBack(page, move('Sprints in the hall'));
  await sees(page, 'Sprints in the hall');
  await open('/in-club/events');
  await page.getByRole('button', { name: /Sprints in the hall/ }).waitFor();
  await comeBack(page, move('Sprints by the river'));
  await page.getByRole('button', { name: /Sprints by the river/ }).waitFor();
  await open('/in-club/events/simple');
  await sees(page, 'Sprints by the river');
  await comeBack(page, move('Sprints at last'));
  await sees(page, 'Sprints at last');
  await open('/in-club/boards/teams/5');
  await sees(page, 'Sprints at last');
  await comeBack(page, () => gateway.put('events', 9001, { range: { from: inHours(-2), to: inHours(-1) } }));
  await visible(page, 'Sprints at last').waitFor({ state: 'detached' });
});

journey(
  'an event can be read and answered before its place and its team have a name, and nothing moves when they come',
  { signedIn: 'ann' },
  async (stage) => {
    const { page, gateway, open } = stage;
    gateway.put('places', 99, { name: 'Boathouse', parent_id: null, order: 99, place_category_ids: [] });
    const range = { from: inHours(1), to: inHours(2) };
    putEvent(gateway, 9001, { name: 'Evening run', event_type_id: 1, place_id: 99, range });
    const pages = [
      ['/in-club/events/simple', 'qor-event-item', 'Evening run'],
      ['/in-club/boards/teams/5', 'qor-event-item', 'Evening run'],
      ['/in-club/events/simple/9001', 'qor-page-column', 'Date & time'],
    ];
    for (const [address, block, last] of pages) {
      gateway.answer({ path: '/(places|teams)\\?', delay: 5000, times: 99 });
      await page.goto('about:blank');
      await open(address);
      const event = page.locator(block, { hasText: 'Evening run' }).first();
      await event.getByRole('button', { name: 'choose option' }).waitFor();
      await event.getByText(last).first().waitFor();
      assert.equal(await event.getByText('Boathouse').count(), 0, address);
      const before = await event.boundingBox();
      await event.getByText('Boathouse').first().waitFor();
      assert.deepEqual(await event.boundingBox(), before, address);
      gateway.recover();
    }
  },
);

journey('a link that knows only the id finds the event and its tab', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  putEvent(gateway, 9003, { name: 'Cup final', event_type_id: 2, purpose: 'nomination' });
  await open('/in-club/show-event/9003#comments');
  await sees(page, 'Cup final');
  assert.match(page.url(), /events\/nomination\/9003#comments$/);
  gateway.answer({ path: 'events/9003', drop: true, times: 99 });
  await open('/in-club/show-event/9003');
  await sees(page, 'Při načítání události nastala chyba');
});

journey('an event opens for those, too, who may not see who comes', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  putEvent(gateway, 9001, { name: 'Evening run', attendance_visibility: 0 });
  await open('/in-club/show-event/9001?is-event-attendance-page=true');
  await sees(page, 'Try again');
  await sees(page, 'Evening run');
  await tab(page, 'Information').click();
  await sees(page, 'Not interested');
});

journey('lists begin with the next event; the past is one tap away', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  for (let index = 0; index < 30; index++) {
    const range = { from: inHours(24 * (index + 1)), to: inHours(24 * (index + 1) + 1) };
    putEvent(gateway, 9100 + index, { name: `Duty ${index}`, purpose: 'organizing', range });
  }
  await open('/in-club/events/organizing');
  await sees(page, 'Duty 0');
  const content = page.locator('ion-content').filter({ visible: true }).last();
  await eventually(async () => {
    await content.evaluate((element) => (element as HTMLIonContentElement).scrollToBottom());
    assert.ok(await page.getByText('Duty 29').count());
  });
  await tab(page, 'Past').tap();
  await sees(page, 'No events');
  await page.goBack();
  await sees(page, 'Duty 0');
});

journey('whoever runs the club can delete an event from its page', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  putEvent(gateway, 9004, { name: 'Board meeting' });
  await open('/in-club/events/simple/9004');
  await tap(page, 'Options');
  await page.getByRole('button', { name: 'Cancel', exact: true }).waitFor();
  await tap(page, 'Delete');
  await tap(page, 'OK');
  await page.waitForURL('**/in-club/events');
  assert.equal(gateway.requests({ method: 'DELETE', path: 'management/events' }).length, 1);
});

journey('an event that is deleted on another phone leaves the open page, too', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const discoveries: Record<string, () => Promise<void>> = {
    'with the app': () => comeBack(page),
    'by an answer': async () => {
      await tap(page, 'interested');
      await tap(page, 'OK');
    },
  };
  for (const [name, discover] of Object.entries(discoveries)) {
    putEvent(gateway, 9004, { name });
    await open('/in-club/events/simple/9004');
    await page.getByRole('button', { name: 'interested', exact: true }).waitFor();
    gateway.remove('events', 9004);
    await discover();
    await page.waitForURL('**/in-club/events');
  }
});

journey('an event that is deleted leads nobody away from another page', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  putEvent(gateway, 9004, { name: 'Sprints' });
  await open('/in-club/events/simple/9004');
  await sees(page, 'Sprints');
  await eventually(() => assert.ok(gateway.requests({ method: 'SUBSCRIBE', path: 'user.7' }).length));
  await openTab(page, 'Walls');
  gateway.remove('events', 9004);
  const refusals = () => gateway.requests({ path: 'events/9004' }).filter(({ status }) => status === 404).length;
  const counts = { new_count: 50, new_counts_by_member: [{ member_id: 71, count: 50 }] };
  gateway.send('club.12.user.7', 'notification.counts', counts);
  await openTab(page, 'Inbox');
  assert.match(page.url(), /inbox/);
  assert.equal(refusals(), 0);
  await page.getByRole('tab', { name: 'Events' }).tap();
  await page.waitForURL('**/in-club/events');
});

journey('other people’s words stay words on every screen of an event', { signedIn: 'max' }, async (stage) => {
  const { page, gateway, open } = stage;
  page.on('dialog', (message) => assert.fail(`a script has run: ${message.message()}`));
  const attack = (place: string): string => `<img src=x onerror=alert("${place}")> {name} {{name}}`;
  const [name, place, agenda, note, reason, member, label] = [
    'name',
    'place',
    'agenda',
    'note',
    'reason',
    'member',
    'label',
  ].map(attack);
  putEvent(gateway, 9001, { name, place, agenda, short_description: note, event_type_id: 1, team_ids: [10] });
  gateway.put('members', 201, { first_name: '', last_name: member, full_name: member });
  gateway.put('attendance-types', 3, { label });
  gateway.put('event-attendances', 9001, {
    event_id: 9001,
    member_id: 201,
    is_player: true,
    attendance_type_id: 3,
    attendance_note: reason,
    confirmed_at: inHours(-9),
  });
  await open('/in-club/events/simple');
  await sees(page, place);
  await visible(page, name).click();
  await sees(page, note);
  await tap(page, 'choose option');
  await page.getByRole('radio', { name: label }).waitFor();
  await tap(page, 'cancel');
  await tab(page, 'Attendance').tap();
  await sees(page, agenda);
  await sees(page, reason);
  await tap(page, 'Manage attendance');
  await dialog(page).getByText(reason).waitFor();
  await page.getByRole('button', { name: `${member}: ${label}` }).click();
  await page.getByRole('radio', { name: label }).waitFor();
});
