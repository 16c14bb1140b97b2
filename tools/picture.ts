import { mkdirSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { launchBrowser } from '../e2e/lib/browser.ts';
import { DemoGateway } from '../e2e/lib/demo-gateway.ts';
import { openPhone } from '../e2e/lib/phone.ts';
import { PEOPLE, type Person, storeLogins } from '../e2e/lib/sign-in.ts';
import { WebKitPage } from './webkit.ts';

const HELP = `Takes pictures of the built app, as a phone shows it.

  npm run picture -- /gallery/buttons /gallery/texts --dark --width 320

  --dark            dark colours
  --width 320       another width than 390
  --height 667      another height than 844
  --iphone          the form that the app takes on an iPhone; the gallery takes it with ?look=ios
  --webkit          the same in the engine of iPhones, where the machine has it; else it says how to get it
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
    webkit: { type: 'boolean', default: false },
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

const { dark, iphone, webkit, locale } = values;
const width = Number(values.width);
const size = { width, height: Number(values.height) };
const gateway = await DemoGateway.start();
const page = webkit ? await WebKitPage.open({ dark, ...size }) : await openChromium();
if (values.as) await storeLogins(page, gateway, [{ person: values.as as Person }]);

mkdirSync('dist/pictures', { recursive: true });
for (const address of positionals) {
  await page.setViewportSize({ width, height: Number(values.height) });
  await page.goto(gateway.url + address, { waitUntil: 'networkidle' });
  for (const target of values.click) await tap(page, target);
  await setTimeout(Number(values.wait));
  if (values.full) await stretch(page);
  const name = [
    address.replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'start',
    width,
    iphone && 'iphone',
    webkit && 'webkit',
    dark && 'dark',
  ];
  const path = `dist/pictures/${name.filter(Boolean).join('-')}.png`;
  await page.screenshot({ path });
  console.log(path);
}
await (page instanceof WebKitPage ? page : page.context().browser())?.close();
await gateway.close();

async function openChromium(): Promise<Page> {
  const phone = await openPhone(await launchBrowser(), { dark, iphone, locale, ...size });
  phone.on(
    'console',
    (message) => message.type() === 'error' && console.log(`console: ${message.text().slice(0, 500)}`),
  );
  phone.on('pageerror', (error) => console.log(`page: ${error.message}`));
  return phone;
}

async function tap(phone: Page | WebKitPage, target: string): Promise<void> {
  if (phone instanceof WebKitPage) await phone.tap(target);
  else {
    const isSelector = /^(css|text|role|xpath)=/.test(target);
    const found = isSelector ? phone.locator(target) : phone.getByText(target, { exact: true });
    await found.filter({ visible: true }).first().tap();
  }
  await setTimeout(400);
}

/** Pages scroll inside their content element: the screen becomes as high as the longest one. */
async function stretch(phone: Page | WebKitPage): Promise<void> {
  const measure = (): number => {
    const scrollers = [...document.querySelectorAll('ion-content')].map((content) =>
      content.shadowRoot?.querySelector('[part=scroll]'),
    );
    const rest = Math.max(
      0,
      ...scrollers.map((scroller) => (scroller?.scrollHeight ?? 0) - (scroller?.clientHeight ?? 0)),
    );
    return Math.max(innerHeight + rest, document.body.scrollHeight);
  };
  const height = await (phone instanceof WebKitPage ? phone.evaluate(measure) : phone.evaluate(measure));
  await phone.setViewportSize({ width, height: Math.min(height, 10_000) });
  await setTimeout(300);
}
