import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { launchBrowser } from '../e2e/lib/browser.ts';
import { DemoGateway } from '../e2e/lib/demo-gateway.ts';
import { openPhone } from '../e2e/lib/phone.ts';
import { PEOPLE, type Person, storeLogins } from '../e2e/lib/sign-in.ts';

const HELP = `Takes pictures of the built app, as a phone shows it.

  npm run picture -- /gallery/buttons /gallery/texts --dark --width 320

  --dark            dark colours
  --width 320       another width than 390
  --height 667      another height than 844
  --iphone          the form that the app takes on an iPhone
  --full            the whole page, however long
  --as ann          signed in as ann, bob, max or eve
  --click "Save"    taps what has this text, or what a selector such as "css=ion-tab" finds; may be given several times
  --wait 500        waits longer before the picture (milliseconds)
  --locale cs       another language

APP=<folder> takes another build than the newest. The pictures lie in dist/pictures.`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    dark: { type: 'boolean', default: false },
    full: { type: 'boolean', default: false },
    help: { type: 'boolean', default: false },
    iphone: { type: 'boolean', default: false },
    width: { type: 'string', default: '390' },
    height: { type: 'string', default: '844' },
    wait: { type: 'string', default: '300' },
    as: { type: 'string' },
    locale: { type: 'string' },
    click: { type: 'string', multiple: true, default: [] },
  },
});

if (values.help || !positionals.length) {
  console.log(HELP);
  process.exit();
}
if (values.as && !(values.as in PEOPLE)) throw new Error(`Nobody is called ${values.as}: ${Object.keys(PEOPLE)}`);

const [gateway, browser] = await Promise.all([DemoGateway.start(), launchBrowser()]);
const { dark, iphone, locale } = values;
const width = Number(values.width);
const page = await openPhone(browser, { dark, iphone, locale, width, height: Number(values.height) });
page.on('console', (message) => message.type() === 'error' && console.log(`console: ${message.text().slice(0, 500)}`));
page.on('pageerror', (error) => console.log(`page: ${error.message}`));
if (values.as) await storeLogins(page, gateway, [{ person: values.as as Person }]);

mkdirSync('dist/pictures', { recursive: true });
for (const address of positionals) {
  await page.setViewportSize({ width, height: Number(values.height) });
  await page.goto(gateway.url + address, { waitUntil: 'networkidle' });
  for (const target of values.click) await tap(page, target);
  await page.waitForTimeout(Number(values.wait));
  if (values.full) await stretch(page);
  const name = [
    address.replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'start',
    width,
    iphone && 'iphone',
    dark && 'dark',
  ];
  const path = `dist/pictures/${name.filter(Boolean).join('-')}.png`;
  await page.screenshot({ path });
  console.log(path);
}
await browser.close();
await gateway.close();

async function tap(phone: Page, target: string): Promise<void> {
  const isSelector = /^(css|text|role|xpath)=/.test(target);
  const found = isSelector ? phone.locator(target) : phone.getByText(target, { exact: true });
  await found.filter({ visible: true }).first().tap();
  await phone.waitForTimeout(400);
}

/** Pages scroll inside their content element: the screen becomes as high as the longest one. */
async function stretch(phone: Page): Promise<void> {
  const height = await phone.evaluate(() => {
    const scrollers = [...document.querySelectorAll('ion-content')].map((content) =>
      content.shadowRoot?.querySelector('[part=scroll]'),
    );
    const rest = Math.max(
      0,
      ...scrollers.map((scroller) => (scroller?.scrollHeight ?? 0) - (scroller?.clientHeight ?? 0)),
    );
    return Math.max(innerHeight + rest, document.body.scrollHeight);
  });
  await phone.setViewportSize({ width, height: Math.min(height, 10_000) });
  await phone.waitForTimeout(300);
}
