import type { Page } from 'playwright-core';

const STORED_CLUBS = 'CapacitorStorage.ClubManager::StoredClubs';

/** Tells when a login leaves the phone, and which code has removed it. Before the app is opened. */
export async function watchLogins(page: Page, tell: (loss: string) => void): Promise<void> {
  await page.exposeFunction('tellLoss', tell);
  await page.addInitScript(observeStorage, STORED_CLUBS);
}

/** Runs in the page. */
function observeStorage(key: string): void {
  const { tellLoss } = globalThis as typeof globalThis & { tellLoss: (loss: string) => void };
  const logins = (): readonly string[] => localStorage.getItem(key)?.match(/[\w.]+@[\w.]+/g) ?? [];
  for (const method of ['setItem', 'removeItem', 'clear'] as const) {
    const original = Storage.prototype[method] as (...values: unknown[]) => void;
    Storage.prototype[method] = function (this: Storage, ...values: unknown[]) {
      const before = logins();
      original.apply(this, values);
      const lost = before.filter((login) => !logins().includes(login));
      if (lost.length) tellLoss(`The login of ${lost.join(', ')} is lost. ${new Error().stack}`);
    };
  }
}
