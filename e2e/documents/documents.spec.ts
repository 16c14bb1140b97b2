import assert from 'node:assert/strict';
import { eventually, journey, sees, visible } from '../lib/journey.ts';
import { dialog, pullDown } from '../lib/steps.ts';

const DOCUMENTS = '/in-club/profile-settings/documents';

journey('a document is found, read and downloaded', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  await open(DOCUMENTS);
  await sees(page, 'Spring calendar');
  const rows = page.locator('qor-documents-list ion-item');
  await eventually(async () => {
    await page
      .locator('qor-documents-index-page ion-content')
      .evaluate((content) => (content as HTMLIonContentElement).scrollToBottom());
    assert.equal(await rows.count(), 29);
  });
  assert.equal(new Set(await rows.allInnerTexts()).size, 29);
  const [{ filters }] = gateway.requests({ method: 'GET', path: /v2\/documents$/ });
  assert.deepEqual(filters, [{ f: ['is_active'], o: 'eq', v: true }]);

  await page.getByText('Travel forms').tap();
  await sees(page, 'For away matches and the summer camp.');
  await sees(page, 'Files to download');
  gateway.answer({ path: 'v2/downloads', delay: 500 });
  const download = page.waitForEvent('download');
  await visible(page, 'parental consent').dblclick();
  assert.equal((await download).suggestedFilename(), 'parental-consent.pdf');
  assert.equal(gateway.requests({ path: 'v2/downloads' }).length, 1);
});

journey('a lost document comes with the next pull, and stays', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  gateway.answer({ path: 'v2/documents/3', drop: true, times: 9 });
  await open(`${DOCUMENTS}/3`);
  await visible(page, 'Try again').waitFor();
  await eventually(async () => assert.equal(await page.getByText('Try again').count(), 1));
  gateway.recover();
  await pullDown(page);
  await sees(page, 'Child protection');
  await sees(page, 'child protection');
  for (const trouble of [{ drop: true }, { status: 500 }]) {
    gateway.answer({ path: 'v2/documents/3', ...trouble, times: 9 });
    await pullDown(page);
    await page.locator('ion-refresher.refresher-active').waitFor({ state: 'detached' });
    await sees(page, 'Whom to talk to, and what our coaches promise.');
    gateway.recover();
  }
  gateway.put('documents', 3, { name: 'Safe at training' });
  await pullDown(page);
  await sees(page, 'Safe at training');
});

journey('a document is read though its files can’t be had', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  gateway.answer({ path: 'v2/documents/4/files', status: 500 });
  await open(`${DOCUMENTS}/4`);
  await visible(page, 'Try again').tap();
  await sees(page, 'Files to download');
  await sees(page, 'For away matches and the summer camp.');
});

journey('whoever may not read a document goes on with the letter', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  const refusal = { status: 403, body: { type: 'Unauthorized', message: 'Not for you.' } };
  gateway.answer({ path: 'v2/documents/', ...refusal, times: 9 });
  await open('/in-club/inbox/mailing/1');
  await visible(page, 'Travel forms').tap();
  await dialog(page).getByText('Try again').waitFor();
  await page.keyboard.press('Escape');
  await dialog(page).waitFor({ state: 'detached' });
  await sees(page, 'A day at the camp');
});

journey('hostile and empty documents; a program is downloaded, never run', { signedIn: 'ann' }, async (stage) => {
  const { page, gateway, open } = stage;
  page.on('dialog', (message) => assert.fail(`a script has run: ${message.message()}`));
  const file = (id: number, filename: string, mime_type: string) => ({
    id,
    file_id: id,
    name: filename,
    filename,
    mime_type,
  });
  gateway.put('documents', 900, {
    name: '<img src=x onerror=alert(1)>',
    description: '<script>alert(2)</script><a href="javascript:alert(3)">tap</a>',
    is_active: true,
    team_ids: [5],
    files: [file(9001, 'page.html', 'text/html'), file(9002, 'setup.exe', 'application/x-msdownload')],
  });
  gateway.put('files', 9001, { type: 8, filename: 'page.html', mime_type: 'text/html', token: 'html', size: 9 });
  gateway.put('files', 9002, {
    type: 8,
    filename: 'setup.exe',
    mime_type: 'application/x-msdownload',
    token: 'exe',
    size: 9,
  });
  await open('/in-club/boards/teams/5/documents/900');
  await sees(page, '<img src=x onerror=alert(1)>');
  await visible(page, /^tap$/).tap();
  for (const name of ['page.html', 'setup.exe']) {
    const download = page.waitForEvent('download');
    await visible(page, name).tap();
    assert.equal((await download).suggestedFilename(), name);
    await page.locator('ion-loading').waitFor({ state: 'detached' });
  }
  await open(`${DOCUMENTS}/18`);
  await sees(page, 'Empty document');
  await open(`${DOCUMENTS}/x`);
  await sees(page, 'Dead end');
});

journey('without the right there are neither documents nor requests', { signedIn: 'bob' }, async (stage) => {
  const { page, gateway, open } = stage;
  gateway.put('users', 8, { rights: { modules: { events: 'read' } } });
  for (const address of [DOCUMENTS, '/in-club/profile-settings/secretariat-requests']) {
    await open(address);
    await sees(page, 'You cannot access this page.');
  }
});
