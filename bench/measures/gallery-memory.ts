import type { JSHandle } from 'playwright-core';
import { openPhone } from '../../e2e/lib/phone.ts';
import { storeLogins } from '../../e2e/lib/sign-in.ts';
import { heapSize } from '../heap-size.ts';
import type { Row } from '../row.ts';
import type { Stage } from '../stage.ts';

const ROUNDS = 20;
const WARM_UP_ROUNDS = 4;

/** Pages whose buttons open dialogs, and which of them: all that have a name like this. */
const DIALOGS: Readonly<Record<string, string>> = {
  Overlays: '^(Open a|Confirm)',
  'Forms in dialogs': '.',
  'Described forms in dialogs': '.',
  Photos: '.',
};

/** Opens and leaves every page and dialog of the gallery, again and again: what has gone must leave nothing behind. */
export async function measure({ browser, app }: Stage): Promise<Row[]> {
  app.reset();
  const page = await openPhone(browser);
  await storeLogins(page, app, [{ person: 'max' }]);
  await page.goto(`${app.url}/gallery`);
  await page.locator('qor-gallery-index a').first().waitFor();
  // Handed over once: the browser would keep its compiled code for every round.
  const steps = (await page.evaluateHandle(`({ walkThrough: ${walkThrough.toString()} })`)) as JSHandle<Steps>;
  const walk = (stayAt?: string[]) =>
    page.evaluate(([{ walkThrough }, names, titles]) => walkThrough(names, titles), [steps, DIALOGS, stayAt] as const);

  const withDialogs = await walk();
  // What is compiled and kept once isn't left behind.
  for (let round = 0; round < WARM_UP_ROUNDS; round++) await walk(withDialogs);
  const first = await heapSize(page);
  // In a hurry: what is still under way when its page goes must go, too.
  for (let round = 2; round < ROUNDS; round++) await walk(withDialogs);
  await walk();
  const growth = ((await heapSize(page)) - first) / 1_000_000;
  await page.context().close();
  return [{ what: `memory after ${ROUNDS} rounds through the gallery`, measured: growth, limit: 5, unit: 'MB' }];
}

interface Steps {
  walkThrough: typeof walkThrough;
}

/**
 * Runs in the page as a whole: steps from outside would leave more in its memory than the app does. Leaves pages at
 * once, except those with the given titles, by default all. Answers the titles of the pages with dialogs.
 */
async function walkThrough(dialogs: Readonly<Record<string, string>>, stayAt?: string[]): Promise<string[]> {
  const frame = () => new Promise(requestAnimationFrame);
  const until = async <T>(find: () => T): Promise<NonNullable<T>> => {
    for (let frames = 0; frames < 600; frames++, await frame()) {
      const found = find();
      if (found) return found;
    }
    throw new Error(`Waited in vain: ${find.toString()}`);
  };
  const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
  const nameOf = (element: HTMLElement) => element.textContent.trim();
  const overlay = () =>
    document.querySelector<HTMLElement & { dismiss(): Promise<boolean> }>(
      ':is(ion-modal, ion-alert, ion-action-sheet):not(.overlay-hidden)',
    );
  const isAtIndex = () => !!document.querySelector('qor-gallery-index');
  /** Until nothing has changed for two frames. */
  const pageStands = async () => {
    let quiet = 0;
    const observer = new MutationObserver(() => (quiet = 0));
    observer.observe(document.body, { subtree: true, childList: true, attributes: true });
    for (let frames = 0; quiet < 2 && frames < 180; frames++, quiet++) await frame();
    observer.disconnect();
  };

  // Fields of one kind open the same dialog.
  const seen = new Set<string | undefined>();
  const withDialogs = new Set<string>();
  const isNew = (field: HTMLElement) => {
    const kind = field.closest('[formcontrolname], qor-gallery-control-states > *')?.localName;
    return !seen.has(kind) && !!seen.add(kind);
  };

  const openers = async (title: string) => {
    await pageStands();
    const names = new RegExp(dialogs[title] ?? '^$');
    const buttons = all('qor-gallery-example ion-button').filter((button) => names.test(nameOf(button)));
    return [...buttons, ...all('[aria-haspopup=dialog]:enabled').filter(isNew)];
  };

  for (const title of all('qor-gallery-index a').map(nameOf)) {
    all('qor-gallery-index a')
      .find((link) => nameOf(link) === title)
      ?.click();
    await until(() => !isAtIndex());
    for (const opener of (stayAt?.includes(title) ?? true) ? await openers(title) : []) {
      withDialogs.add(title);
      opener.click();
      await until(overlay);
      // It listens once it stands.
      for (let open; (open = overlay());) {
        const way = open.querySelector<HTMLElement>('qor-close-dialog-icon ion-button');
        if (way) way.click();
        else await open.dismiss();
        for (let frames = 0; overlay() && frames < 20; frames++) await frame();
      }
    }
    (await until(() => all('a').find((link) => nameOf(link) === 'Gallery'))).click();
    await until(isAtIndex);
  }
  return [...withDialogs];
}
