import assert from 'node:assert/strict';
import { journey } from '../lib/journey.ts';

journey('going through the tabs asks once for what they show', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const goTo = async (tab: string, content: string): Promise<void> => {
    await page.getByRole('tab', { name: tab }).tap();
    await page.locator(content).filter({ visible: true }).first().waitFor();
  };
  await open();
  await page.locator('qor-event-item').first().waitFor();
  await goTo('Events', 'qor-event-calendar .event');
  await goTo('Inbox', 'qor-notification-item');
  await goTo('Dashboard', 'qor-event-item');
  await goTo('Events', 'qor-event-calendar .event');

  // Banners are asked for with each page that opens: clubs count and rotate them.
  const asked = gateway
    .requests({ method: 'GET', path: /\/(events|notifications)$/ })
    .map(({ path, query }) => `${path} ${JSON.stringify(query)}`);
  assert.ok(asked.length >= 3);
  assert.deepEqual(asked, [...new Set(asked)]);
});
