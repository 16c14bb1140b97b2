import { collection } from '../core/collection.ts';
import { dayFromToday, timeOnDay } from '../core/dates.ts';
import { Picker } from './drawings/picker.ts';
import { type Team, teams } from './teams.ts';

interface Draft {
  name: string;
  range: { from: string; to: string };
  event_type_id: number;
  place_id: number | null;
  purpose: 'none' | 'nomination' | 'application' | 'organizing';
  team_ids: number[];
  is_for_club: boolean;
  description?: string | null;
  capacity_main?: number | null;
}

export interface Event extends Draft {
  id: number;
  [field: string]: unknown;
}

const TRAINING = 1;
const MATCH = 2;

export const eventTypes = collection('event-types', ({ club }) =>
  [
    {
      name: 'Training',
      color: '#0E7490',
      icon_id: club.id === 12 ? 'soccer-ball' : 'person-simple-run',
      has_attendance: true,
    },
    { name: club.id === 12 ? 'Match' : 'Race', color: '#CF3C4F', icon_id: 'trophy' },
    { name: 'Camp', color: '#17A14E', icon_id: 'tent' },
    { name: 'Meeting', color: '#7A4AC0', icon_id: 'users-three' },
    { name: 'Get-together', color: '#EA9000', icon_id: 'confetti' },
  ].map((type, index) => ({
    id: index + 1,
    has_attendance: false,
    requires_excuse: index === 0,
    is_active: true,
    is_protected: false,
    order: index,
    default_duration: 90,
    ...type,
  })),
);

const OPPONENTS = [
  'Northbank Rovers',
  'Kingsmead Town',
  'St Mary’s',
  'Oakfield United',
  'Harbour Lions',
  'Mill Street',
];

type Special = [
  name: string,
  day: number,
  from: string,
  to: string,
  type: number,
  place: number,
  purpose: Event['purpose'],
  text: string,
];

/** What the whole club does together around now. */
const SPECIAL: Record<number, Special[]> = {
  12: [
    [
      'Season kick-off barbecue',
      9,
      '16:00',
      '21:00',
      5,
      3,
      'application',
      'Bring a salad, we do the rest. Say how many you are.',
    ],
    [
      'Tournament: helpers wanted',
      12,
      '08:00',
      '17:00',
      5,
      10,
      'organizing',
      'Tea stall, parking and the results board.',
    ],
    ['Parents’ evening', 4, '19:00', '20:30', 4, 3, 'none', 'Plans for the summer camp and new shirts.'],
    [
      'Summer camp in the hills',
      40,
      '09:00',
      '16:00',
      3,
      5,
      'application',
      'Five days of football, swimming and campfires.',
    ],
  ],
  34: [
    ['Hilltop Mile', 10, '10:00', '14:00', 2, 21, 'application', 'Our own race for everybody from eight to eighty.'],
    ['Annual meeting', 6, '19:30', '21:00', 4, 23, 'none', 'Reports, elections and cake.'],
  ],
};

export const events = collection<Event>('events', ({ club, records }) => {
  let id = 0;
  const add = (event: Draft): Event => ({ id: ++id, ...COMMON, ...event });
  const weekly = range(-14, 36).flatMap((day) => {
    const weekday = new Date(dayFromToday(day)).getDay() || 7;
    return records(teams)
      .all()
      .flatMap((team) => ofTeam(team, day, weekday, club.id === 12).map(add));
  });
  const special = SPECIAL[club.id].map(([name, day, from, to, event_type_id, place_id, purpose, description]) =>
    add({
      name,
      description: `<p>${description}</p>`,
      range: { from: timeOnDay(day, from), to: timeOnDay(day, to) },
      event_type_id,
      place_id,
      purpose,
      team_ids: [],
      is_for_club: true,
      capacity_main: purpose === 'none' ? null : 60,
    }),
  );
  return [...weekly, ...special];
});

const COMMON = {
  season_id: 2,
  short_description: null,
  description: null,
  place: null,
  is_archived: false,
  is_active: true,
  visible_on_web: true,
  attendance_visibility: 2,
  deleted_at: null,
  comments_enabled: true,
  capacity_main: null,
  capacity_alt: null,
  enrollment_range: { from: null, to: null },
  birth_year_range: { from: null, to: null },
  gender: null,
};

/** The trainings of a day, and a match on most Saturdays. */
function ofTeam(team: Team, day: number, weekday: number, hasMatches: boolean): Draft[] {
  const trainings = team.trainings_on
    .filter(([trainingDay]) => trainingDay === weekday)
    .map(([, time, minutes, place_id]) => event(team, day, time, minutes, TRAINING, place_id, 'Training'));
  const pick = new Picker(team.id * 1000 + day + 500);
  if (!hasMatches || weekday !== 6 || team.id < 3 || pick.chance(0.25)) return trainings;
  const isHome = pick.chance(0.5);
  const opponent = pick.one(OPPONENTS);
  const name = isHome ? `FC Riverside – ${opponent}` : `${opponent} – FC Riverside`;
  const time = ['10:00', '11:30', '13:00', '15:00'][pick.whole(4)];
  const match = event(team, day, time, 105, MATCH, isHome ? 1 : 5 + pick.whole(2), name);
  return [...trainings, { ...match, purpose: 'nomination' }];
}

function event(team: Team, day: number, time: string, minutes: number, type: number, place_id: number, name: string) {
  const start = Number(time.slice(0, 2)) * 60 + Number(time.slice(3)) + minutes;
  const end = `${String(Math.floor(start / 60)).padStart(2, '0')}:${String(start % 60).padStart(2, '0')}`;
  return {
    name,
    range: { from: timeOnDay(day, time), to: timeOnDay(day, end) },
    event_type_id: type,
    place_id,
    purpose: 'none' as const,
    team_ids: [team.id],
    is_for_club: false,
  };
}

const range = (from: number, to: number): number[] => Array.from({ length: to - from }, (_, index) => from + index);
