import { nameTable } from '@core/lib/name-table';

/** Fields of cancellation reasons. */
export const EventCancellationTypeProperty = nameTable(
  'id',
  'label',
  'note_type',
  'position',
  'pay_place_booking_fee',
  'created_at',
  'updated_at',
  'deleted_at',
);
