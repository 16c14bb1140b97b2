import { collection } from '../core/collection.ts';

export const TRAINING = 1;
export const MATCH = 2;
export const CAMP = 3;
export const MEETING = 4;
export const GET_TOGETHER = 5;

export interface EventType {
  id: number;
  name: string;
  has_attendance: boolean;
  requires_excuse: boolean;
  [field: string]: unknown;
}

export const eventTypes = collection<EventType>('event-types', ({ club }) => {
  const isFootball = club.id === 12;
  const types = [
    {
      name: 'Training',
      color: '#0E7490',
      icon_id: isFootball ? 'soccer-ball' : 'person-simple-run',
      has_attendance: true,
      requires_excuse: true,
    },
    { name: isFootball ? 'Match' : 'Race', color: '#CF3C4F', icon_id: 'trophy', default_duration: 105 },
    { name: 'Camp', color: '#17A14E', icon_id: 'tent', default_duration: null },
    { name: 'Meeting', color: '#7A4AC0', icon_id: 'users-three' },
    { name: 'Get-together', color: '#EA9000', icon_id: 'confetti', default_duration: 180 },
  ];
  return types.map((type, order) => ({
    id: order + 1,
    has_attendance: false,
    requires_excuse: false,
    is_active: true,
    is_protected: false,
    order,
    default_duration: 90,
    default_notify_upcoming_before: 1440,
    attendance_display_type: 0,
    show_in_overview: 1,
    agenda_writeable_by: 0,
    configuration: {
      show_attendants_in_calendar: order + 1 === GET_TOGETHER,
      attendants_count_in_calendar: 3,
      attendants_sorting_in_calendar: 0,
    },
    ...type,
  }));
});

export const [COMING, COMING_LATE, ILL, CANNOT_COME, COACHING] = [1, 2, 3, 4, 5];

export interface AttendanceType {
  id: number;
  label: string;
  meaning: 'yes' | 'no' | 'none';
  icon: string;
  is_for_organizing: boolean;
  [field: string]: unknown;
}

export const attendanceTypes = collection<AttendanceType>('attendance-types', () =>
  (
    [
      ['Coming', 'yes', 'check'],
      ['Coming late', 'yes', 'check'],
      ['Ill', 'no', 'cross'],
      ['Can’t come', 'no', 'cross'],
      ['Coaching', 'yes', 'check'],
    ] as const
  ).map(([label, meaning, icon], order) => ({
    id: order + 1,
    label,
    meaning,
    icon,
    is_for_organizing: order + 1 === COACHING,
    is_default: order + 1 === COMING,
    order,
    is_protected: order + 1 === COMING,
  })),
);

export interface CancellationType {
  id: number;
  label: string;
  /** 0 no note, 1 as they like, 2 required. */
  note_type: number;
  position: number;
  [field: string]: unknown;
}

/** Only the first club asks for reasons. */
export const cancellationTypes = collection<CancellationType>('event-cancellation-types', ({ club }) =>
  (
    [
      ['Weather', 2],
      ['No opponent', 0],
      ['Coach is ill', 1],
      ['The pitch is needed for a match of the league that could not be played on another day', 0],
    ] as const
  )
    .filter(() => club.id === 12)
    .map(([label, note_type], index) => ({
      id: index + 1,
      label,
      note_type,
      position: index,
      pay_place_booking_fee: false,
      deleted_at: null,
    })),
);
