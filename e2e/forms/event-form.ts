import type { Locator, Page } from 'playwright-core';
import type { DemoGateway } from '../lib/demo-gateway.ts';
import { type Stage, eventually } from '../lib/journey.ts';

/** The gallery's form of dates and choices, as a user meets it. */
export class EventForm {
  private readonly page: Page;
  private readonly gateway: DemoGateway;

  private constructor({ page, gateway }: Stage) {
    this.page = page;
    this.gateway = gateway;
  }

  /** With an event as the gateway keeps it. Forms that update on blur take a value over only when its field is left. */
  static async open(stage: Stage, event: object = {}, updateOn = 'change'): Promise<EventForm> {
    stage.gateway.put('example-events', 1, event);
    await stage.open(`/gallery/choices-in-a-form?update=${updateOn}`);
    const form = new EventForm(stage);
    await form.field('Position').waitFor();
    return form;
  }

  field(label: string): Locator {
    return this.page.getByLabel(label, { exact: true }).first();
  }

  /** What the field says beside its label. */
  async value(label: string): Promise<string> {
    const [text = ''] = await this.field(label).locator('.value').allInnerTexts();
    return text;
  }

  /** Takes a day from the calendar of a field, by its name: "Monday, May 3". */
  async pickDay(label: string, day: string): Promise<void> {
    await this.field(label).click();
    await this.page.locator('ion-datetime.datetime-ready').waitFor();
    // A click would scroll the day into view first, which turns the pages of the calendar.
    await this.page.getByRole('button', { name: day, exact: true }).dispatchEvent('click');
    await this.press('OK');
  }

  async pickOption(label: string, option: string): Promise<void> {
    await this.field(label).click();
    await this.page.getByRole('radio', { name: option }).click();
    await this.press('OK');
  }

  async press(button: string): Promise<void> {
    await this.page.getByRole('button', { name: button, exact: true }).click();
    await this.page.getByRole('dialog').or(this.page.getByRole('alertdialog')).waitFor({ state: 'detached' });
  }

  /** Presses "Save" and gives what the gateway receives. */
  async save(): Promise<Record<string, unknown>> {
    const countBefore = this.saved().length;
    await this.page.getByRole('button', { name: 'Save' }).click();
    await eventually(() => {
      if (this.saved().length === countBefore) throw new Error('The gateway has received nothing.');
    });
    return this.saved()[countBefore];
  }

  saved(): Record<string, unknown>[] {
    return this.gateway
      .requests({ method: 'PUT', path: 'example-events' })
      .map(({ body }) => body as Record<string, unknown>);
  }
}
