import { collection, collectionNamed } from '../core/collection.ts';
import { commentRoutes } from '../core/comment-routes.ts';
import type { Context } from '../core/context.ts';
import { timeOnDay } from '../core/dates.ts';
import { Refusal } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { type Author, authorField, currentAuthor } from '../data/authors.ts';
import type { Comment } from '../data/comments.ts';
import { type Event, events } from '../data/events.ts';
import { members } from '../data/members.ts';
import { isStaff } from './teams.ts';

type Row = [parent: number, by: number, as: Author, daysAgo: number, time: string, text: string];

const OFFICE: Author = { type: 8 };
const ANN: Author = { type: 2, name: 'Ann Novak' };

const REQUEST_COMMENTS: Row[] = [
  [1, 101, OFFICE, 2, '09:20', 'Gladly. On which day is the match, and which school is it for?'],
  [1, 71, ANN, 2, '12:41', 'Next Thursday. Riverside Primary, year seven.'],
  [1, 101, OFFICE, 1, '08:55', 'Thank you. Does the school want it on paper, or is a PDF enough?'],
];

const [BARBECUE, CAMP] = [4, 5];

const EVENT_COMMENTS: Row[] = [
  [CAMP, 71, ANN, 6, '18:12', 'Do they need sleeping bags, or is there bed linen?'],
  [CAMP, 101, OFFICE, 5, '09:03', 'Bed linen is there. A warm blanket does no harm, the nights are fresh.'],
  [CAMP, 81, { type: 1 }, 2, '21:40', 'I can drive the van with the bags.'],
  [BARBECUE, 101, OFFICE, 1, '12:30', 'We still need two people at the grill from five o’clock.'],
];

const flat = (name: string, field: string, rows: Row[]) =>
  collection<Comment>(name, ({ club, records }) =>
    (club.id === 12 ? rows : []).map(([parent, by, as, daysAgo, time, content], index) => ({
      id: index + 1,
      [field]: parent,
      parent_id: null,
      member_id: by,
      content,
      is_visible: true,
      created_at: timeOnDay(-daysAgo, time),
      content_updated_at: null,
      author: authorField(records(members).get(by), as),
    })),
  );

export const eventComments = flat('event-comments', 'event_id', EVENT_COMMENTS);
export const requestComments = flat('secretariat-request-comments', 'secretariat_request_id', REQUEST_COMMENTS);

function readableRequest(context: Context): { id: number; member_id?: number } {
  const request = context.record(collectionNamed('secretariat-requests'), context.params['id']) as {
    id: number;
    member_id?: number;
  };
  if (!context.user.is_admin && request.member_id !== context.member.id) throw new Refusal('NotFound');
  return request;
}

const isOrganizer = ({ team_ids }: { team_ids: number[] }, context: Context): boolean =>
  context.user.is_admin || team_ids.some((team) => isStaff(context, team));

const requestRoutes = (path: string): RouteTable =>
  commentRoutes(path, {
    comments: requestComments,
    field: 'secretariat_request_id',
    parent: readableRequest,
    isOpen: () => true,
    isManager: (_, { user }) => user.is_admin,
    author: (_, context) => currentAuthor(context),
  });

/** What is said below events and below requests to the office. */
export const routes: RouteTable = {
  ...commentRoutes<Event>('events', {
    comments: eventComments,
    field: 'event_id',
    parent: (context) => context.record(events, context.params['id']),
    isOpen: (event) => event['comments_enabled'] !== false,
    isManager: isOrganizer,
    author: (event, context) => currentAuthor(context, { isStaff: isOrganizer(event, context) }),
  }),
  ...requestRoutes('secretariat-requests'),
  ...requestRoutes('management/secretariat-requests'),
};
