import { type Seeding, collection } from '../core/collection.ts';
import { dateTimeText, now, timeOnDay } from '../core/dates.ts';
import { authorField } from './authors.ts';
import type { Club } from './clubs.ts';
import type { Comment } from './comments.ts';
import type { Attached } from './documents.ts';
import { members } from './members.ts';
import { markVideos } from './videos.ts';
import { type Told, TOLD } from './wall-texts.ts';
import { teams } from './teams.ts';

export interface Post {
  id: number;
  team_id: number;
  member_id: number;
  title: string | null;
  content: string;
  type: '' | 'survey';
  created_at: string;
  images: {
    id: number;
    post_id: number;
    image_id: number;
    name: string;
    description: string | null;
    position: number;
  }[];
  attachments: Attached[];
  survey_choices: { id: number; post_id: number; label: string }[];
  choice_limit: number | null;
  can_vote_until: string | null;
  comments_enabled: boolean;
  training_group_ids: number[];
  /** Members who have seen it. */
  seen_by: number[];
  [field: string]: unknown;
}

export interface PostVote {
  id: number;
  post_id: number;
  post_choice_id: number;
  member_id: number;
  created_at: string;
  [field: string]: unknown;
}

const MINUTE = 60_000;
const CAST = [71, 72, 81, 91, 101];

/** Nobody has written anything in the future, not even early in the morning. */
const timeOf = ({ ago, at }: Pick<Told, 'ago' | 'at'>): string => {
  const time = timeOnDay(-ago, at);
  return time < now() ? time : dateTimeText(new Date(Date.now() - 90 * MINUTE));
};

const minutesAfter = (time: string, minutes: number): string => {
  const later = dateTimeText(new Date(new Date(time.replace(' ', 'T')).getTime() + minutes * MINUTE));
  return later < now() ? later : now();
};

const paragraphs = (text: string): string =>
  text.startsWith('<')
    ? text
    : text
        .split('\n')
        .map((line) => `<p>${line}</p>`)
        .join('');

const told = (club: Club): Told[] => TOLD[club.id] ?? [];

/** Posts for everybody stand on the wall of the whole club. */
const clubWall = (records: Seeding['records']): number =>
  records(teams)
    .all()
    .find((team) => team['is_default_board'])?.id ?? 1;

const readersOf = (records: Seeding['records'], teamId: number): number[] => [
  ...CAST,
  ...records(members)
    .all()
    .filter(({ id, team_ids }) => !CAST.includes(id) && team_ids.includes(teamId))
    .map(({ id }) => id),
];

export const posts = collection<Post>('posts', ({ club, records }) =>
  told(club).map((one) => {
    const { id, by, text, images = [], files = [], poll, edited, unseenBy = [] } = one;
    const team_id = one.team ?? clubWall(records);
    const created_at = timeOf(one);
    const readers = readersOf(records, team_id).filter((member) => !unseenBy.includes(member));
    return {
      id,
      type: poll ? ('survey' as const) : ('' as const),
      with_survey: !!poll,
      team_id,
      team_ids: [team_id],
      training_group_ids: one.groups ?? [],
      member_id: by,
      title: one.title ?? null,
      content: markVideos(paragraphs(text)),
      is_pinned: !!one.pinned,
      comments_enabled: one.comments !== null,
      created_at,
      updated_at: created_at,
      content_updated_at: edited ? minutesAfter(created_at, edited) : null,
      notified_at: one.notified ? created_at : null,
      author: authorField(records(members).get(by), one.as),
      attachments: files.map((file, index) => ({ id: id * 10 + index, post_id: id, fallback_name: null, ...file })),
      images: images.map((image, position) => {
        const [image_id, description] = [image].flat() as [number, string?];
        const name = `Photo ${position + 1}`;
        return { id: id * 100 + position, post_id: id, image_id, name, description: description ?? null, position };
      }),
      survey_choices: (poll?.choices ?? []).map(([label], index) => ({ id: id * 10 + index, post_id: id, label })),
      choice_limit: poll?.limit ?? null,
      can_vote_until: poll?.endsIn === undefined ? null : timeOnDay(poll.endsIn, '20:00'),
      seen_by: readers.slice(0, Math.max(CAST.length, Math.round((readers.length * Math.min(one.ago + 2, 9)) / 10))),
      deleted_at: null,
    };
  }),
);

/** Each member votes once for an answer; where only one answer is free, once at all. */
export const postVotes = collection<PostVote>('post-votes', ({ club, records }) => {
  let id = 0;
  return told(club).flatMap(({ id: post_id, team, ago, at, poll }) => {
    const voters = records(members)
      .all()
      .filter((member) => !CAST.includes(member.id) && (!team || member.team_ids.includes(team)));
    let next = 0;
    return (poll?.choices ?? []).flatMap(([, count], choice) => {
      if (poll?.limit !== 1) next = choice * 3;
      return Array.from({ length: count }, (_, index) => {
        const voter = voters[next++ % voters.length];
        return {
          id: ++id,
          post_id,
          post_choice_id: post_id * 10 + choice,
          member_id: voter.id,
          created_at: minutesAfter(timeOf({ ago, at }), 7 + index * 11),
          author: authorField(voter),
        };
      });
    });
  });
});

/** Comments under posts; answers name the comment they belong to. */
export const postComments = collection<Comment>('post-comments', ({ club, records }) => {
  let id = 0;
  return told(club).flatMap((post) =>
    (post.comments ?? []).flatMap(({ answers = [], ...root }) => {
      const parent_id = ++id;
      const toRecord = (said: typeof root, own: number): Comment => ({
        id: own,
        post_id: post.id,
        parent_id: own === parent_id ? null : parent_id,
        member_id: said.by,
        content: said.text,
        is_visible: !said.private,
        created_at: minutesAfter(timeOf(post), said.after),
        content_updated_at: said.edited ? minutesAfter(timeOf(post), said.after + 4) : null,
        author: authorField(records(members).get(said.by), said.as),
      });
      return [toRecord(root, parent_id), ...answers.map((answer) => toRecord(answer, ++id))];
    }),
  );
});
