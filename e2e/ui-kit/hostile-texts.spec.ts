import assert from 'node:assert/strict';
import { eventually, journey, started } from '../lib/journey.ts';

/** Whoever embeds it would let it run beside the stored logins. */
const FOREIGN_PAGE = `<script>new Image().src = 'https://evil.example/has-run';</script>
  <noscript><img src="/stands-there-without-scripts"></noscript>`;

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

  let isPageShown = false;
  await page.route('**/uploaded.html', (route) => route.fulfill({ contentType: 'text/html', body: FOREIGN_PAGE }));
  await page.route('**/stands-there-without-scripts', (route) => ((isPageShown = true), route.abort()));

  await open('/gallery/hostile-texts');
  const texts = page.locator('qor-rte, qor-external-link-value');
  await texts.last().waitFor({ state: 'attached' });
  const address = page.url();
  await page.locator('iframe[src$="uploaded.html"]').scrollIntoViewIfNeeded();
  await eventually(() => assert(isPageShown));
  for (const link of await texts.locator('a:not(.rte-frame-link), summary').all()) await link.click();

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

journey('none but the app’s own scripts run', {}, async ({ page, open }) => {
  await page.route('https://evil.example/**', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: 'smuggled()' }),
  );
  await open('/');
  await started(page);
  for (const kind of ['a handler', 'a foreign script']) {
    const outcome = await page.evaluate(
      (kind) =>
        new Promise((resolve) => {
          Object.assign(window, { smuggled: () => resolve('has run') });
          document.addEventListener('securitypolicyviolation', () => resolve('refused'), { once: true });
          if (kind === 'a handler')
            document.body.insertAdjacentHTML('beforeend', '<img src="x:" onerror="smuggled()">');
          else
            document.body.append(Object.assign(document.createElement('script'), { src: 'https://evil.example/x.js' }));
        }),
      kind,
    );
    assert.equal(outcome, 'refused', kind);
  }
});

journey('an embedded page stands there, and opens outside', { signedIn: 'ann' }, async ({ page, gateway, open }) => {
  const address = 'https://forms.example/camp';
  await page.context().route('https://forms.example/**', (route) => {
    const body = `<script>document.write('It has run')</script><noscript>Camp 2027</noscript>`;
    return route.fulfill({ contentType: 'text/html', body });
  });
  gateway.put('events', 1, { description: `<p>Please fill in:</p><iframe src="${address}"></iframe>` });
  await open('/in-club/show-event/1');
  const frame = page.locator('qor-rte iframe');
  await frame.scrollIntoViewIfNeeded();
  await frame.contentFrame().getByText('Camp 2027').waitFor();

  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'forms.example' }).click();
  assert.equal((await opened).url(), address);
});
