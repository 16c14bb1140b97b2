import { sortBy } from '@core/lib/sort-by';
import type { CalendarEvent } from './calendar-event';

/** One cell of a month. */
export class CalendarDay {
  readonly events: CalendarEvent[] = [];

  /** @param date its midnight */
  constructor(readonly date: Date) {}

  /** From top to bottom. */
  get slotsEvents(): CalendarEvent[] {
    return sortBy([...this.events]).asc(({ slot }) => slot);
  }

  /** A line above all others, if there is one, else below them. Gaps stay. */
  getAvailableSlot(): number {
    if (!this.events.length) return 1;
    const slots = this.events.map(({ slot }) => slot ?? 0);
    const smallest = Math.min(...slots);
    return smallest === 1 ? Math.max(...slots) + 1 : smallest - 1;
  }
}
