import type { Author } from './authors.ts';

interface Said {
  by: number;
  as?: Author;
  /** Minutes after the post. */
  after: number;
  text: string;
  edited?: true;
  /** For the author of the post and the wall's staff only. */
  private?: true;
}

/** A post as it is told here; `posts.ts` makes records of it. */
export interface Told {
  id: number;
  /** Null: the wall of the whole club. */
  team: number | null;
  by: number;
  as?: Author;
  /** Days. */
  ago: number;
  at: string;
  title?: string;
  /** HTML, or one paragraph a line. */
  text: string;
  /** Ids of images, with a caption where there is one. */
  images?: (number | [number, string])[];
  files?: { type: 'file' | 'document'; relation_id: number; name: string; filename: string }[];
  poll?: { choices: [label: string, votes: number][]; limit?: number; /** Days from today. */ endsIn?: number };
  pinned?: true;
  notified?: true;
  /** Minutes after which the text was changed. */
  edited?: number;
  groups?: number[];
  unseenBy?: number[];
  /** Null: closed. */
  comments?: (Said & { answers?: Said[] })[] | null;
}

const coach: Author = { type: 4 };
const management: Author = { type: 8 };
const parent = (name: string): Author => ({ type: 2, name });

const MATCH: [id: number, caption: string][] = [
  [11, 'Skye on her way down the wing'],
  [12, 'Higher than everybody'],
  [13, 'Our wall in yellow'],
  [14, 'And in!'],
  [15, 'Three to two, in the last minute'],
  [16, 'Oranges at half-time'],
  [17, 'The corner before the second goal'],
  [18, 'There it stands'],
  [19, 'The pitch, or what was left of it'],
];

const UNDER_13_GIRLS: Told[] = [
  {
    id: 9,
    team: 5,
    by: 101,
    as: coach,
    ago: 0,
    at: '07:40',
    text: 'Well played, girls! Two goals down and still won. Ice cream is on the coach after training.',
    images: [15, 13],
    notified: true,
    unseenBy: [71],
    comments: [
      { by: 276, as: parent('Denise'), after: 15, text: 'That last goal! 😍' },
      {
        by: 71,
        as: { type: 2, name: 'Ann Novak' },
        after: 30,
        text: 'Emily would like strawberry, please.',
        answers: [{ by: 101, as: coach, after: 32, text: 'Noted, Emily.' }],
      },
    ],
  },
  {
    id: 18,
    team: 5,
    by: 275,
    as: parent('Susan'),
    ago: 6,
    at: '18:40',
    title: 'Saturday, in nine pictures',
    text: 'I took about four hundred, these are the sharp ones. Take what you like.',
    images: MATCH,
    comments: [
      { by: 273, as: parent('Chidi'), after: 12, text: 'The fifth one goes on our fridge. Thank you, Susan!' },
      { by: 285, as: parent('Moira'), after: 95, text: 'Is that my husband asleep in the third row?' },
    ],
  },
  {
    id: 19,
    team: 5,
    by: 101,
    as: coach,
    ago: 1,
    at: '17:10',
    title: 'Pizza on Friday',
    text: 'The kitchen is ours after training. Tick everything that your daughter would eat.',
    poll: {
      choices: [
        ['Margherita', 11],
        ['Ham and mushrooms', 6],
        ['Four cheeses', 8],
        ['The one with pineapple', 5],
      ],
      endsIn: 3,
    },
    notified: true,
    unseenBy: [71],
    comments: [
      {
        by: 279,
        as: parent('Kwame'),
        after: 20,
        text: 'Five votes for pineapple. I want names.',
        answers: [{ by: 268, as: parent('Judith'), after: 26, text: 'Fruit is healthy.' }],
      },
      { by: 277, as: parent('Harpreet'), after: 48, text: 'Beth can’t have nuts, could somebody check the pesto?' },
    ],
  },
  {
    id: 20,
    team: 5,
    by: 271,
    as: parent('Graham'),
    ago: 3,
    at: '19:25',
    title: 'About the new kit',
    text: 'I have seen the drawings for next season. <strong>White shorts.</strong> On our pitch. In November.\nWho decides this, and do they own a washing machine?',
    comments: [
      {
        by: 269,
        as: parent('Marco'),
        after: 4,
        text: 'White looks fast.',
        answers: [
          { by: 271, as: parent('Graham'), after: 6, text: 'White looks brown after four minutes.' },
          { by: 269, as: parent('Marco'), after: 9, text: 'Then it looks brown and fast.' },
          { by: 284, as: parent('Bronwen'), after: 15, text: 'You are both welcome to do our laundry.' },
        ],
      },
      {
        by: 274,
        as: parent('Yvonne'),
        after: 22,
        text: 'The girls chose the colours themselves, at the end of last season.',
      },
      {
        by: 271,
        as: parent('Graham'),
        after: 25,
        text: 'They are twelve. They also chose to call the goat on the training ground "Coach".',
        answers: [{ by: 101, as: coach, after: 40, text: 'I felt honoured.' }],
      },
      {
        by: 283,
        as: parent('Tom'),
        after: 51,
        text: 'Could we have white shirts and dark shorts? Everybody would be equally unhappy.',
      },
      {
        by: 272,
        as: parent('Fiona'),
        after: 63,
        private: true,
        text: 'Max, between us: we can’t pay for a third kit in two years. Could Grace keep the old one?',
      },
      {
        by: 101,
        as: coach,
        after: 125,
        edited: true,
        text: 'I have talked to the office. Shirts stay white, shorts will be dark blue. Nobody has to buy anything before August, and we keep a box of shorts that have become too small.\n\nhttps://riverside.example.org/kit has the sizes.',
        answers: [
          { by: 271, as: parent('Graham'), after: 131, text: 'I withdraw everything but the goat.' },
          { by: 284, as: parent('Bronwen'), after: 140, text: 'Thank you, Max. My machine thanks you, too.' },
        ],
      },
      {
        by: 278,
        as: parent('Rui'),
        after: 300,
        text: 'Ingrid has grown out of hers. Whoever needs size 152, it lies in the box.',
      },
    ],
  },
  {
    id: 21,
    team: 5,
    by: 101,
    as: coach,
    ago: 4,
    at: '12:05',
    text: 'Goalkeepers: on Thursday we begin half an hour earlier. Bring old trousers.',
    groups: [1],
  },
  {
    id: 22,
    team: 5,
    by: 71,
    as: { type: 2, name: 'Ann Novak' },
    ago: 5,
    at: '21:12',
    text: 'Emily’s green water bottle has stayed behind in the changing room again. If it turns up: it answers to "Emily, your bottle!"',
    comments: [
      { by: 270, as: parent('Alan'), after: 33, text: 'It is travelling in our boot. You’ll have it on Tuesday.' },
    ],
  },
  {
    id: 10,
    team: 5,
    by: 101,
    as: coach,
    ago: 8,
    at: '18:15',
    text: 'New shirts have arrived. <strong>Try yours on before Thursday’s training</strong>, we can still swap sizes.',
    images: [3],
    edited: 25,
  },
  {
    id: 11,
    team: 5,
    by: 282,
    as: parent('Shazia'),
    ago: 9,
    at: '20:02',
    text: 'Could somebody take Nadia and Keira to the away match? We have two seats on the way back.',
    comments: [{ by: 101, as: coach, after: 58, text: 'I can take both.' }],
  },
  {
    id: 23,
    team: 5,
    by: 101,
    as: coach,
    ago: 30,
    at: '10:00',
    title: 'What we have agreed on',
    text: '<p>From our parents’ evening, for everybody who couldn’t come:</p><ul><li>Shout for the team, never at it.</li><li>Say in the app whether your daughter comes, <strong>until noon</strong>.</li><li>Whoever forgets the balls brings a cake.</li></ul>',
    files: [{ type: 'document', relation_id: 3, name: 'Child protection', filename: 'child-protection.pdf' }],
    pinned: true,
    comments: null,
  },
];

const UNDER_10S: Told[] = [
  {
    id: 12,
    team: 3,
    by: 101,
    as: coach,
    ago: 1,
    at: '12:30',
    text: 'Training on Friday starts a quarter of an hour earlier: the small pitch is needed for the cup match.',
    unseenBy: [72],
  },
  {
    id: 13,
    team: 3,
    by: 101,
    as: coach,
    ago: 6,
    at: '17:45',
    text: 'Pictures from the tournament. What a day!',
    images: [2, 3, 4, 7],
    comments: [{ by: 237, as: parent('Kwame'), after: 20, text: 'Orla slept with her medal on.' }],
  },
  {
    id: 24,
    team: 3,
    by: 242,
    as: parent('Manjit'),
    ago: 12,
    at: '08:20',
    text: 'Found on the small pitch: one shin pad, left, with dinosaurs.',
    comments: [
      { by: 245, as: parent('Karim'), after: 4, text: 'Ours. The right one has been lonely.' },
      { by: 242, as: parent('Manjit'), after: 9, text: 'They will be reunited tonight.' },
    ],
  },
];

const FIRST_TEAM: Told[] = [
  {
    id: 14,
    team: 9,
    by: 101,
    as: coach,
    ago: 1,
    at: '21:50',
    title: 'Squad for Saturday',
    text: 'The squad is out. Please answer by Thursday evening, so that the coach can be booked.\nWe meet at eleven in front of the clubhouse.',
    notified: true,
    unseenBy: [81],
    comments: [
      { by: 343, after: 6, text: 'I’m in.' },
      {
        by: 359,
        after: 11,
        text: 'Is the coach with a toilet this time?',
        answers: [{ by: 101, as: coach, after: 19, text: 'It is a two-hour drive, Skye. Yes.' }],
      },
      { by: 351, after: 25, text: 'Late shift until nine, I’ll come straight from work.' },
      { by: 348, after: 41, text: 'My ankle says no, my heart says bench.' },
      { by: 347, after: 58, text: 'In. Somebody has to carry Hugo.' },
    ],
  },
  {
    id: 30,
    team: 9,
    by: 357,
    ago: 2,
    at: '18:05',
    text: 'Who has a spare pair of boots, size 43? Mine have opened their mouths.',
    unseenBy: [81],
    comments: [{ by: 362, after: 14, text: 'You can have my old ones. They smell of victory.' }],
  },
  {
    id: 31,
    team: 9,
    by: 101,
    as: coach,
    ago: 2,
    at: '12:15',
    title: 'Their free kicks',
    text: '<p>Two minutes from their last match. Watch the near post.</p><p><a href="https://www.youtube.com/watch?v=near-post">https://www.youtube.com/watch?v=near-post</a></p>',
    unseenBy: [81],
  },
  {
    id: 15,
    team: 9,
    by: 81,
    ago: 3,
    at: '09:12',
    text: 'Who is in for a run on Sunday morning? Easy pace along the river, coffee afterwards.',
    images: [3],
    comments: [{ by: 101, as: coach, after: 48, text: 'Count me in.' }],
  },
  {
    id: 32,
    team: 9,
    by: 352,
    ago: 6,
    at: '19:30',
    title: 'Three points and a lot of mud',
    text: 'Pictures from Saturday, with thanks to my long-suffering brother behind the camera.',
    images: [14, 19],
    comments: [{ by: 361, after: 10, text: 'My boots have never recovered.' }],
  },
  {
    id: 33,
    team: 9,
    by: 101,
    as: coach,
    ago: 9,
    at: '17:00',
    title: 'When shall we train in January?',
    text: 'The hall has two evenings left. Most votes win.',
    poll: {
      choices: [
        ['Tuesday, 20:00', 13],
        ['Thursday, 21:00', 6],
      ],
      limit: 1,
      endsIn: -4,
    },
  },
  {
    id: 34,
    team: 9,
    by: 101,
    as: coach,
    ago: 39,
    at: '10:00',
    title: 'How we do things here',
    text: '<p>The short version:</p><ol><li>Be there ten minutes early.</li><li>If you can’t come, say so in the app, not in the changing room.</li><li>The last one turns off the lights.</li></ol>',
    files: [
      { type: 'document', relation_id: 1, name: 'Club rules', filename: 'club-rules.pdf' },
      { type: 'file', relation_id: 91, name: 'Fixtures of the season', filename: 'fixtures.pdf' },
    ],
    pinned: true,
    comments: null,
  },
  {
    id: 35,
    team: 9,
    by: 375,
    as: management,
    ago: 41,
    at: '09:30',
    text: 'The floodlights go off at 22:15 from now on. The neighbours send their thanks, and a jar of honey, which stands in the kitchen.',
    pinned: true,
  },
];

/** What else is said in six weeks; the first team talks a lot. */
const SMALL_TALK: [by: number, text: string][] = [
  [345, 'I have washed the bibs. They are blue again. Who knew?'],
  [353, 'Lost my locker key somewhere between the shower and the coffee machine.'],
  [101, 'Cold tomorrow. Gloves are allowed, complaints are not.'],
  [350, 'Two tickets for the cup match on Wednesday, first come, first served.'],
  [363, 'The ball that went over the fence in October has come back by post.'],
  [344, 'Does anybody know a good physio who is not also a poet?'],
  [101, 'Thank you for yesterday. That was the best first half since spring.'],
  [355, 'Birthday cake in the changing room on Monday. Bring forks.'],
  [366, 'Could we please stop hiding Toby’s left shoe.'],
  [349, 'I am driving to the away match via the ring road, three seats free.'],
  [360, 'Whoever has taken the pump: the balls are asking for it.'],
  [101, 'No training on Wednesday, the pitch needs a rest more than we do.'],
  [358, 'The tea stand needs one more pair of hands at half-time.'],
  [346, 'Photo for the club magazine on Monday at eight. Clean shirts, please.'],
  [364, 'Found: one contact lens. Left, I think.'],
  [365, 'New record on the river path: 41 minutes. The dog was faster.'],
  [354, 'Can somebody teach me the offside trap again? Asking for the whole defence.'],
];

const chatter = SMALL_TALK.map(([by, text], index): Told => {
  const more = { ago: 10 + Math.round(index * 1.8), at: `${10 + ((index * 5) % 12)}:${10 + ((index * 17) % 49)}` };
  return { id: 40 + index, team: 9, by, text, ...(by === 101 && { as: coach }), ...more };
});

const CLUBHOUSE: Told[] = [
  {
    id: 16,
    team: null,
    by: 101,
    as: management,
    ago: 4,
    at: '10:00',
    text: 'The clubhouse kitchen is finished! Come and have a look at the barbecue next week.',
    images: [6],
    pinned: true,
  },
  {
    id: 17,
    team: null,
    by: 101,
    as: management,
    ago: 8,
    at: '16:20',
    text: 'Where shall the summer camp go this year?',
    images: [7],
    poll: {
      choices: [
        ['By the sea', 31],
        ['In the hills', 47],
        ['At home by the river', 12],
      ],
      limit: 1,
    },
  },
];

export const TOLD: Record<number, Told[]> = {
  12: [...UNDER_13_GIRLS, ...UNDER_10S, ...FIRST_TEAM, ...chatter, ...CLUBHOUSE],
  34: [
    {
      id: 9,
      team: 23,
      by: 91,
      ago: 0,
      at: '08:05',
      text: 'Personal best over 200 metres this morning, in the rain. Thanks for pacing me!',
      images: [5],
      comments: [{ by: 655, after: 25, text: 'See you on Thursday, champion.' }],
    },
    {
      id: 10,
      team: 23,
      by: 655,
      ago: 3,
      at: '19:30',
      text: 'The long jump pit has fresh sand. Please cover it after training.',
    },
    {
      id: 11,
      team: null,
      by: 690,
      as: management,
      ago: 2,
      at: '11:00',
      text: 'Entries for the Hilltop Mile are open. We still need people for the water station.',
      images: [5, 4],
      pinned: true,
    },
  ],
};
