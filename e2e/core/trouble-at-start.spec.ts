import { journey, sees, visible } from '../lib/journey.ts';

journey('a start during maintenance says so, and goes on afterwards', { signedIn: 'bob' }, async (stage) => {
  const { page, gateway, open } = stage;
  const body = { type: 'Maintenance', message: 'Back at 10' };
  gateway.answer({ path: 'mobile-apps/current', status: 503, body, times: 99 });
  await open();
  await sees(page, 'The application failed to load.');
  await sees(page, 'Back at 10');
  gateway.recover();
  await visible(page, 'Try again').tap();
  await page.waitForURL('**/in-club/**');
});
