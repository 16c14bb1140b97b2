import { collection } from '../core/collection.ts';

export interface Team {
  id: number;
  name: string;
  season_id: number | null;
  team_group_id: number | null;
  access_type: 'squad' | 'group' | 'everyone';
  color: string;
  /** When and where the team trains: weekday (1 Monday), time, length in minutes, place. */
  trainings_on: [day: number, time: string, minutes: number, place: number][];
  [field: string]: unknown;
}

type Row = [
  id: number,
  name: string,
  group: number,
  color: string,
  trainings: Team['trainings_on'],
  years?: [number, number],
];

const TEAMS: Record<number, Row[]> = {
  12: [
    [1, 'Under 7s', 1, '#F2B134', [[6, '09:00', 60, 2]], [2019, 2020]],
    [2, 'Under 8s', 1, '#EA7A2D', [[6, '09:00', 60, 2]], [2018, 2019]],
    [
      3,
      'Under 10s',
      1,
      '#17A14E',
      [
        [2, '17:00', 75, 2],
        [5, '16:45', 60, 2],
      ],
      [2016, 2017],
    ],
    [
      4,
      'Under 12s',
      1,
      '#0E7490',
      [
        [1, '17:30', 90, 1],
        [4, '17:30', 90, 2],
      ],
      [2014, 2015],
    ],
    [
      5,
      'Under 13 girls',
      1,
      '#B5378A',
      [
        [2, '17:30', 90, 1],
        [4, '17:30', 90, 1],
      ],
      [2013, 2014],
    ],
    [
      6,
      'Under 15s',
      2,
      '#4A58C4',
      [
        [1, '18:30', 90, 1],
        [3, '18:00', 90, 1],
      ],
      [2011, 2012],
    ],
    [
      7,
      'Under 17s',
      2,
      '#7A4AC0',
      [
        [2, '19:00', 90, 1],
        [4, '19:00', 90, 1],
      ],
      [2009, 2010],
    ],
    [8, 'Under 18s', 2, '#5C6B7A', [[3, '19:30', 90, 1]], [2007, 2009]],
    [
      9,
      'First team',
      3,
      '#0B4F8A',
      [
        [1, '20:00', 90, 1],
        [3, '20:00', 90, 1],
      ],
    ],
    [10, 'Veterans', 3, '#8A5A3C', [[5, '19:00', 75, 1]]],
    [
      11,
      'Women',
      3,
      '#CF3C4F',
      [
        [2, '20:30', 90, 1],
        [4, '20:30', 90, 1],
      ],
    ],
  ],
  34: [
    [
      21,
      'Young runners',
      4,
      '#EA9000',
      [
        [2, '16:30', 60, 21],
        [4, '16:30', 60, 21],
      ],
      [2014, 2018],
    ],
    [
      22,
      'Juniors',
      4,
      '#2F6B4F',
      [
        [1, '17:30', 90, 21],
        [3, '17:30', 90, 21],
      ],
      [2009, 2013],
    ],
    [
      23,
      'Sprints and jumps',
      5,
      '#B8400E',
      [
        [1, '18:30', 100, 21],
        [4, '18:30', 100, 21],
      ],
    ],
    [
      24,
      'Road and trail',
      5,
      '#7A1F3D',
      [
        [3, '19:00', 80, 22],
        [7, '09:30', 120, 22],
      ],
    ],
  ],
};

/** Walls beside those of the squads; the first one belongs to the whole club. */
const OTHER_TEAMS: Record<number, Partial<Team>[]> = {
  12: [
    { id: 12, name: 'Clubhouse', description: 'News for everybody', icon_id: 'house', color: '#0B4F8A' },
    {
      id: 13,
      name: 'Volunteers',
      description: 'Tea stand, pitch care and match days',
      icon_id: 'handshake',
      color: '#17A14E',
      access_type: 'group',
    },
    { id: 14, name: 'Under 12 girls', season_id: 1, team_group_id: 1, color: '#B5378A', access_type: 'squad' },
  ],
  34: [{ id: 25, name: 'Beacon Hill', description: 'News for everybody', icon_id: 'house', color: '#7A1F3D' }],
};

const DESCRIPTIONS: Record<number, string> = {
  3: 'Bring a ball in size 4 and something to drink',
  5: 'Bring shin pads and a ball. We meet ten minutes before the training.',
  9: 'Changing room 2',
};

const GROUPS: Record<number, [id: number, name: string][]> = {
  12: [
    [1, 'Children'],
    [2, 'Youth'],
    [3, 'Adults'],
  ],
  34: [
    [4, 'Youth'],
    [5, 'Adults'],
  ],
};

export const teamGroups = collection<{ id: number; name: string; order: number }>('team-groups', ({ club }) =>
  GROUPS[club.id].map(([id, name], order) => ({ id, name, order })),
);

export const seasonGroups = collection<{ id: number; name: string; is_default: boolean }>(
  'season-groups',
  ({ club }) => [{ id: 1, name: club.id === 12 ? 'Football' : 'Athletics', is_default: true }],
);

export interface Season {
  id: number;
  name: string;
  season_group_id: number;
  is_active: boolean;
  [field: string]: unknown;
}

/** The season that runs now: from August to June. */
export const seasons = collection<Season>('seasons', () => {
  const today = new Date();
  const start = today.getFullYear() - (today.getMonth() < 7 ? 1 : 0);
  const season = (id: number, year: number) => ({
    id,
    name: `${year}/${(year + 1) % 100}`,
    range: { from: `${year}-08-01`, to: `${year + 1}-07-31` },
    is_active: year === start,
    season_group_id: 1,
    allow_members_team_selection: false,
  });
  return [season(1, start - 1), season(2, start)];
});

export const teams = collection<Team>('teams', ({ club }) => {
  const common = {
    season_id: 2,
    trainings_on: [],
    description: null,
    icon_id: club.id === 12 ? 'soccer-ball' : 'person-simple-run',
    gender: null,
    birth_year_range: { from: null, to: null },
    access_type: 'squad' as const,
    web_url: null,
    can_players_post: true,
    hide_team_members: false,
    pin_to_sidebar: false,
    is_default_board: false,
    is_independent: false,
    jersey_number_type: 1,
    watch_attendance: true,
    upcoming_events_visibility_type: 1,
    visible: true,
    is_for_registration: true,
    deleted_at: null,
  };
  const squads = TEAMS[club.id].map(([id, name, team_group_id, color, trainings_on, years], order) => ({
    ...common,
    id,
    name,
    team_group_id,
    color,
    trainings_on,
    order,
    description: DESCRIPTIONS[id] ?? null,
    web_url: id === 5 ? 'https://riverside.example.org' : null,
    gender: /girls|Women/.test(name) ? 'female' : null,
    birth_year_range: { from: years?.[0] ?? null, to: years?.[1] ?? null },
    image_id: 2 + (order % 6),
  }));
  const others = OTHER_TEAMS[club.id].map((team, index) => ({
    ...common,
    season_id: null,
    team_group_id: null,
    access_type: 'everyone' as const,
    pin_to_sidebar: index === 0,
    is_default_board: index === 0,
    can_players_post: index > 0,
    order: squads.length + index,
    ...team,
  })) as Team[];
  return [...squads, ...others];
});
