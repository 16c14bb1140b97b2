import { type Seeding, collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { members } from './members.ts';
import { teams } from './teams.ts';

export interface Post {
  id: number;
  team_id: number | null;
  member_id: number;
  content: string;
  created_at: string;
  images: { id: number; post_id: number; image_id: number; name: string; position: number }[];
  /** Members who have seen it. */
  seen_by: number[];
  [field: string]: unknown;
}

type Row = [
  id: number,
  team: number | null,
  author: number,
  daysAgo: number,
  time: string,
  text: string,
  images?: number[],
  more?: object,
];

const POSTS: Record<number, Row[]> = {
  12: [
    [
      9,
      5,
      101,
      0,
      '07:40',
      'Well played yesterday, girls! Two goals down and still won. Ice cream is on the coach after training.',
      [2, 4],
    ],
    [
      10,
      5,
      101,
      2,
      '18:15',
      'New shirts have arrived. <strong>Try yours on before Thursday’s training</strong>, we can still swap sizes.',
      [3],
    ],
    [
      11,
      5,
      372,
      5,
      '20:02',
      'Could somebody take Emily and Zara to the away match? We have two seats on the way back.',
    ],
    [
      12,
      3,
      101,
      1,
      '12:30',
      'Training on Friday starts a quarter of an hour earlier: the small pitch is needed for the cup match.',
    ],
    [13, 3, 101, 6, '17:45', 'Pictures from Saturday’s tournament. What a day!', [2, 3, 4, 7]],
    [
      14,
      9,
      101,
      1,
      '21:50',
      'Squad for Saturday is out. Please answer by Thursday evening so that the coach can be booked.',
    ],
    [
      15,
      9,
      81,
      3,
      '09:12',
      'Who is in for a run on Sunday morning? Easy pace along the river, coffee afterwards.',
      [3],
    ],
    [
      16,
      null,
      101,
      4,
      '10:00',
      'The clubhouse kitchen is finished! Come and have a look at the barbecue next week.',
      [6],
      { is_pinned: true },
    ],
    [
      17,
      null,
      101,
      8,
      '16:20',
      'Where shall the summer camp go this year?',
      [7],
      {
        type: 'survey',
        choice_limit: 1,
        choices: [
          ['By the sea', 31],
          ['In the hills', 47],
          ['At home by the river', 12],
        ],
      },
    ],
  ],
  34: [
    [9, 23, 91, 0, '08:05', 'Personal best over 200 metres this morning, in the rain. Thanks for pacing me!', [5]],
    [10, 23, 655, 3, '19:30', 'The long jump pit has fresh sand. Please cover it after training.'],
    [
      11,
      null,
      690,
      2,
      '11:00',
      'Entries for the Hilltop Mile are open. We still need people for the water station.',
      [5, 4],
      { is_pinned: true },
    ],
  ],
};

/** Posts for everybody stand on the wall of the whole club. */
const clubWall = (records: Seeding['records']): number | null =>
  records(teams)
    .all()
    .find((team) => team['is_default_board'])?.id ?? null;

export const posts = collection<Post>('posts', ({ club, records }) =>
  POSTS[club.id].map(([id, team_id, member_id, daysAgo, time, text, images = [], more]) => {
    const author = records(members).get(member_id);
    const created_at = timeOnDay(-daysAgo, time);
    const { choices = [], ...rest } = (more ?? {}) as { choices?: [string, number][] };
    return {
      id,
      type: '',
      team_id: team_id ?? clubWall(records),
      member_id,
      title: null,
      content: `<p>${text}</p>`,
      is_pinned: false,
      comments_enabled: true,
      created_at,
      updated_at: created_at,
      content_updated_at: created_at,
      author: {
        type: 1,
        name: author && `${author.first_name} ${author.last_name}`,
        member_id,
        member_image_id: author?.image_id ?? null,
      },
      attachments: [],
      images: images.map((image_id, position) => ({
        id: id * 10 + position,
        post_id: id,
        image_id,
        name: `Photo ${position + 1}`,
        position,
      })),
      survey_choices: choices.map(([label, votes_count], index) => ({
        id: id * 10 + index,
        post_id: id,
        label,
        votes_count,
      })),
      seen_by: daysAgo > 2 ? [71, 72, 81, 91, 101] : [101],
      deleted_at: null,
      ...rest,
    };
  }),
);

/** Comments under posts; answers name the comment they belong to. */
export const postComments = collection('post-comments', ({ club, records }) => {
  const rows: [post: number, author: number, daysAgo: number, time: string, text: string, parent?: number][] =
    club.id === 12
      ? [
          [9, 372, 0, '07:55', 'That last goal! 😍'],
          [9, 71, 0, '08:10', 'Strawberry for me please'],
          [9, 101, 0, '08:12', 'Noted, Emily.', 2],
          [11, 101, 4, '21:00', 'I can take both.'],
          [15, 101, 3, '10:00', 'Count me in.'],
        ]
      : [[9, 655, 0, '08:30', 'See you on Thursday, champion.']];
  return rows.map(([post_id, member_id, daysAgo, time, text, parent_id], index) => {
    const author = records(members).get(member_id);
    return {
      id: index + 1,
      post_id,
      parent_id: parent_id ?? null,
      member_id,
      content: `<p>${text}</p>`,
      is_visible: true,
      created_at: timeOnDay(-daysAgo, time),
      author: {
        type: 1,
        name: author && `${author.first_name} ${author.last_name}`,
        member_id,
        member_image_id: author?.image_id ?? null,
      },
    };
  });
});
