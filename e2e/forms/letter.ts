import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { type Stage, eventually } from '../lib/journey.ts';

/** Opens a form with everything that takes a while to come about; see the gallery. */
export async function openLetter({ page, open }: Stage, query = ''): Promise<void> {
  await open(`/gallery/letter${query}`);
  await field(page, 'Title').waitFor({ timeout: 40_000 });
}

export const send = (page: Page): Promise<void> => page.getByRole('button', { name: 'Send' }).click();

export const field = (page: Page, name: string | RegExp) =>
  page.getByRole('textbox', { name }).filter({ visible: true }).first();

/** The letters that the gateway has received, as soon as there are so many. */
export async function letters(gateway: DemoGateway, count = 1): Promise<Record<string, unknown>[]> {
  const received = () => gateway.requests({ method: 'POST', path: 'drafts' });
  await eventually(() => {
    if (received().length < count) throw new Error(`${received().length} of ${count} letters have come`);
  });
  return received().map(({ body }) => body as Record<string, unknown>);
}
