import { nameTable } from '@core/lib/name-table';

/** Fields of the people whom the calendar names. */
export const EventCalendarAttendantProperty = nameTable(
  'event_attendance_id',
  'member_id',
  'member_full_name',
  'member_image_id',
  'attendance_type_id',
);
