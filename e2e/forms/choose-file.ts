import type { Page } from 'playwright-core';

/** In the dialog that asks where a file is to come from. */
export async function chooseFile(page: Page, name: string, mimeType: string, buffer: Buffer): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('Choose from files').click()]);
  await chooser.setFiles({ name, mimeType, buffer });
}
