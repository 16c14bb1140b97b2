import type { Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { dialogStands } from '../lib/steps.ts';

const STORED_CLUBS = 'CapacitorStorage.ClubManager::StoredClubs';

/** What the phone keeps of its clubs, tokens apart. */
export const storedClubs = (page: Page): Promise<string> =>
  page.evaluate((key) => localStorage.getItem(key) ?? '', STORED_CLUBS);

/** The last digit sends the code. */
export async function typeAppCode(page: Page, code: string): Promise<void> {
  await page.getByLabel('Application code').fill(code);
}

export async function logIn(page: Page, email: string, password = 'riverside'): Promise<void> {
  const form = page.locator('qor-login-to-club-form').last();
  await form.waitFor();
  await dialogStands(page);
  await form.getByLabel('E-mail').fill(email);
  await form.getByLabel('Password').fill(password);
  await form.getByRole('button', { name: 'Log in', exact: true }).click();
}

/** Offers these ways to add a club: 1 by position, 2 by QR code, 3 by app code, 4 from the list. */
export const offer = (gateway: DemoGateway, ...ways: readonly number[]): void =>
  gateway.put('mobile-apps', 1, { configuration: { app_club_add_methods: ways } });
