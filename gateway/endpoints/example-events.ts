import { collection } from '../core/collection.ts';
import type { RouteTable } from '../core/routes.ts';

interface ExampleEvent {
  id: number;
  [field: string]: unknown;
}

/** What the gallery's form of dates and choices loads and saves. */
const exampleEvents = collection<ExampleEvent>('example-events', () => [
  {
    id: 1,
    day: '2027-05-03',
    kick_off: '2027-05-03 17:30:00',
    camp: { from: '2027-07-05', to: '2027-07-05' },
    shift: { from: '2027-05-03 10:00:00', to: '2027-05-03 11:00:00' },
    founded: 1987,
    phone: '(+420)777 123 456',
    country_id: 'cz',
    visitor_ids: ['gb', 'ie'],
    position: 'keeper',
  },
]);

export const routes: RouteTable = {
  'GET example-events/{id}': (context) => context.record(exampleEvents, context.params.id),
  'PUT example-events/{id}': ({ body, params, records }) => records(exampleEvents).put(params.id, body),
};
