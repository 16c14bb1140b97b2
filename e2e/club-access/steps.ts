import type { Locator, Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';

const STORED_CLUBS = 'CapacitorStorage.ClubManager::StoredClubs';

/** The button that the user sees, whatever lies underneath. */
export const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

export const tap = (page: Page, name: string): Promise<void> => button(page, name).click();

/** The dialog on top; pickers of dates wait hidden. */
export const dialog = (page: Page): Locator => page.locator('ion-modal:not(.overlay-hidden)').last();

/** What the phone keeps of its clubs, tokens apart. */
export const storedClubs = (page: Page): Promise<string> =>
  page.evaluate((key) => localStorage.getItem(key) ?? '', STORED_CLUBS);

/** A dialog listens once it has come to rest. */
export async function dialogStands(page: Page): Promise<void> {
  const isAtRest = (modal: Element) => {
    const wrapper = modal.shadowRoot?.querySelector('.modal-wrapper');
    const isMoving = wrapper?.getAnimations().some(({ playState }) => playState === 'running');
    return !!wrapper && !isMoving && getComputedStyle(wrapper).opacity === '1';
  };
  while (!(await dialog(page).evaluate(isAtRest))) await page.waitForTimeout(20);
}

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
