import { dateTimeText } from '../../gateway/core/dates.ts';
import { EVENT_DEFAULTS } from '../../gateway/data/events.ts';
import type { DemoGateway } from '../lib/demo-gateway.ts';

const HOUR = 3_600_000;

/** A time so many hours from now, as the gateway writes it. */
export const inHours = (hours: number): string => dateTimeText(new Date(Date.now() + hours * HOUR));

/** Adds an event of Emily's team that begins in a day, or changes one. */
export function putEvent(gateway: DemoGateway, id: number, fields: object): void {
  // The first answers are made up when somebody asks for them; the new event is to have none.
  gateway.remove('event-attendances', 0);
  const range = { from: inHours(24), to: inHours(25.5) };
  gateway.put('events', id, {
    ...EVENT_DEFAULTS,
    name: `Event ${id}`,
    event_type_id: 4,
    team_ids: [5],
    range,
    ...fields,
  });
}
