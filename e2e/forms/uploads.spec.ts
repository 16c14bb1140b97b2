import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { eventually, journey, sees } from '../lib/journey.ts';
import { as, ask } from '../lib/wire.ts';
import { field, letters, openLetter, send } from './letter.ts';

const MB = 1_048_576;

/** The gallery is open for Max. */
const MAX = 10;

const folder = mkdtempSync(join(tmpdir(), 'uploads-'));
after(() => rmSync(folder, { recursive: true }));

/** A file on the phone, full of its own name. */
function file(name: string, size = 40): { path: string; content: Buffer } {
  const path = join(folder, name);
  const content = Buffer.alloc(size, name);
  writeFileSync(path, content);
  return { path, content };
}

const control = (page: Page, label: string): Locator =>
  page.locator('qor-file-upload-control').filter({ hasText: label });

async function pick(page: Page, label: string, source: string, files: { path: string }[]): Promise<void> {
  await control(page, label)
    .getByRole('button', { name: /Upload/ })
    .click();
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText(source).click()]);
  await chooser.setFiles(files.map(({ path }) => path));
}

/** What the list of files says once nothing is on its way any more. */
const lists = (page: Page, label: string, expected: string[]): Promise<void> =>
  eventually(async () => {
    const rows = await control(page, label).locator('qor-file-upload-item').allInnerTexts();
    assert.deepEqual(
      rows.map((row) => row.replace(/\s+/g, ' ').trim()),
      expected,
    );
  }, 20_000);

/** The stored file as anybody would download it. */
async function download(gateway: DemoGateway, id: unknown): Promise<Buffer> {
  const { body } = await ask(gateway, 'POST downloads', { body: { id }, headers: as(gateway, 'max') });
  const { download_url } = body as { download_url: string };
  return (await ask(gateway, `GET ${download_url}`)).bytes;
}

journey('the form carries exactly the files that the gateway holds', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await field(page, 'Title').fill('Camp');
  gateway.answer({ path: 'images', delay: 2000 });
  gateway.answer({ method: 'POST', path: 'files', sent: 'refused', status: 423, body: { message: 'Too many files' } });
  gateway.answer({ method: 'PUT', path: 'uploads', sent: 'broken', drop: true, times: 9 });

  await pick(page, 'Picture', 'Choose from gallery', [file('photo.jpg', 25 * MB)]);
  const stored = file('consent.pdf');
  await pick(page, 'Attachments', 'Choose from files', [file('refused.pdf'), file('broken.pdf'), stored]);
  await sees(page, 'Too many files');
  await lists(page, 'Attachments', ['refused Not uploaded Try again', 'broken Not uploaded Try again', 'consent']);
  await page.getByRole('progressbar').waitFor({ state: 'detached', timeout: 20_000 });

  await send(page);
  const [{ attachments, picture }] = await letters(gateway);
  assert.equal((attachments as number[]).length, 1);
  assert.deepEqual(await download(gateway, (attachments as number[])[0]), stored.content);
  const { body } = await ask(gateway, `GET images/${String(picture)}`, { headers: as(gateway, 'max') });
  assert.equal(Buffer.from((body as { content: string }).content, 'base64').length, 25 * MB);
});

journey('files are limited, photos go in parts', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await field(page, 'Title').fill('Camp');
  await pick(page, 'Attachments', 'Choose from files', [file('film.mov', 10 * MB), file('small.pdf')]);
  await sees(page, 'Maximum uploaded file size is 10MB.');
  await lists(page, 'Attachments', ['small']);

  gateway.answer({ method: 'PUT', path: 'uploads', delay: 700 });
  gateway.answer({ method: 'PUT', path: 'uploads', status: 502 });
  const photo = file('photo.jpg', 25 * MB);
  const known = gateway.requests({ method: 'PUT', path: 'uploads' }).length;
  await pick(page, 'Attachments', 'Choose from gallery', [photo]);
  await sees(page, /^[1-9]\d?%$/);
  await eventually(() => assert.equal(gateway.requests({ method: 'PUT', path: 'uploads' }).length, known + 4), 20_000);
  const parts = gateway.requests({ method: 'PUT', path: 'uploads' }).slice(known);
  assert.deepEqual(
    parts.map(({ headers, status }) => `${headers['content-range']} ${status}`),
    [
      'bytes 0-10485759/26214400 204',
      'bytes 10485760-20971519/26214400 502',
      'bytes 10485760-20971519/26214400 204',
      'bytes 20971520-26214399/26214400 204',
    ],
  );

  await control(page, 'Attachments').getByRole('button', { name: 'Remove small' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await eventually(async () =>
    assert.equal(await control(page, 'Attachments').locator('qor-file-upload-item').count(), 1),
  );
  await send(page);
  const [{ attachments }] = await letters(gateway);
  assert.equal((attachments as number[]).length, 1);
  assert.ok((await download(gateway, (attachments as number[])[0])).equals(photo.content));
});

journey('a drawing from the gallery stays a drawing', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await pick(page, 'Attachments', 'Choose from gallery', [file('drawing.png')]);
  await eventually(() => assert.equal(gateway.requests({ method: 'POST', path: '/files' }).length, 1));
  const { filename, mime_type } = gateway.requests({ path: '/files' })[0].body as Record<string, string>;
  assert.match(`${filename} ${mime_type}`, /^[\w-]{10}\.png image\/png$/);
});

journey('files picked with an expired token share one renewal', {}, async (stage) => {
  const { page, gateway } = stage;
  await openLetter(stage);
  await field(page, 'Title').fill('Camp');
  gateway.expireTokens(MAX);
  gateway.answer({ path: 'auth/tokens', delay: 500 });
  const renewals = gateway.requests({ method: 'POST', path: 'auth/tokens' }).length;
  await pick(page, 'Attachments', 'Choose from files', [file('a.pdf'), file('b.pdf'), file('c.pdf')]);
  await lists(page, 'Attachments', ['a', 'b', 'c']);
  const answers = (path: string, method = 'POST') => gateway.requests({ method, path }).map(({ status }) => status);
  assert.deepEqual(answers('/files'), [401, 401, 401, 201, 201, 201]);
  assert.deepEqual(answers('uploads', 'PUT'), [204, 204, 204]);
  assert.equal(answers('auth/tokens').length, renewals + 1);

  await send(page);
  assert.equal(((await letters(gateway))[0]['attachments'] as number[]).length, 3);
});

journey(
  'a dialog with a file under way asks before it closes',
  { signedIn: 'bob' },
  async ({ page, gateway, open }) => {
    await open('/in-club/profile-settings/profile/health-checkup');
    await page.getByText('New check-up').click();
    await page.getByRole('button', { name: /Upload/ }).click();
    gateway.answer({ method: 'PUT', path: 'uploads', delay: 5000 });
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByText('Choose from files').click(),
    ]);
    await chooser.setFiles(file('check-up.pdf').path);
    await page.getByRole('progressbar').waitFor();
    await page.locator('qor-close-dialog-icon').last().click();
    await sees(page, 'Are you sure to leave the page?');
  },
);
