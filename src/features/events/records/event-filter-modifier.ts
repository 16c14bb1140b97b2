import { nameTable } from '@core/lib/name-table';

/** Values of the `type` inside the filter `specific`. */
export const EventFilterModifier = nameTable('my_calendar', 'my_overview', 'my_future', 'my_team_calendar');
