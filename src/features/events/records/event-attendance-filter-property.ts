import { nameTable } from '@core/lib/name-table';

/** Filter fields of the grid of attendances. */
export const EventAttendanceFilterProperty = nameTable(
  'event_purpose',
  'event_type_id',
  'event_team_id',
  'event_range_from',
  'event_range_to',
  'season_watched_overview',
  'default_team_id',
  'has_unpaid_payment',
  'health_checkup_valid',
  'usable_for_stats',
  'event_season_id',
);
