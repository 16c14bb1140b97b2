import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { authorField } from './authors.ts';
import { members } from './members.ts';

export interface RequestCategory {
  id: number;
  label: string;
  /** 0 none, 1 required, 2 optional. */
  attachment_relevancy: number;
  comments_enabled: boolean;
  is_active: boolean;
  [field: string]: unknown;
}

type CategoryRow = [label: string, description: string, relevancy: number, more?: Partial<RequestCategory>];

const CATEGORIES: CategoryRow[] = [
  ['Confirmation for school', 'For a day off because of a match or camp.', 2],
  ['Lost and found', 'Tell us what it looks like; a photo helps.', 2],
  ['Something else', 'Ask us anything.', 0, { comments_enabled: false }],
  ['Injury at training', 'We need the doctor’s letter for the insurance.', 1],
  ['Vaccination', 'No longer needed.', 1, { is_active: false }],
];

export const requestCategories = collection<RequestCategory>('secretariat-request-categories', () =>
  CATEGORIES.map(([label, description, attachment_relevancy, more], index) => ({
    id: index + 1,
    type: 1,
    label,
    description,
    attachment_relevancy,
    comments_enabled: true,
    is_active: true,
    notify: true,
    created_at: timeOnDay(-300, '10:00'),
    updated_at: timeOnDay(-300, '10:00'),
    ...more,
  })),
);

/** What a member has asked the club's office for. */
export interface Request {
  id: number;
  type: string;
  status: 'open' | 'confirmed' | 'rejected';
  /** Whose turn it is: 0 the club's, 1 the member's. */
  state: 0 | 1 | null;
  member_id: number;
  category_id: number | null;
  payload: { fields: Record<string, unknown>; meta_data: object };
  [field: string]: unknown;
}

type Row = [id: number, member: number, subject: string, text: string, daysAgo: number, more?: Partial<Request>];

/** What members have asked for over the last two seasons, and the office has dealt with. */
const ANSWERED: [subject: string, text: string, category: number][] = [
  ['Day off for the cup match', 'Kick-off is at eleven, we would have to leave school at nine.', 1],
  ['Lost shin pads', 'Red ones, probably under the bench in changing room 2.', 2],
  ['Invoice for the tax office', 'One for the whole season would be enough.', 3],
  ['A locker for the season', 'The small one by the window would do.', 3],
  ['New phone number', 'The old one no longer works. You find the new one in the profile.', 3],
  ['Confirmation for the employer', 'For two days at the coaches’ course.', 1],
  ['Water bottle with a sticker', 'Blue, with a frog on it. It has a high sentimental value.', 2],
  ['Sprained ankle at training', 'Nothing broken, two weeks off. The doctor’s letter follows.', 4],
  ['Parking at the tournament', 'May we come with the camper van?', 3],
  ['Certificate for the scholarship', 'They want to know since when and how often.', 1],
  ['Cap from the Christmas party', 'Grey wool, left on the coat rack.', 2],
  ['Membership card', 'The name is spelled with a v.', 3],
  ['Late for the photo', 'Could the photographer come once more?', 3],
];

const REQUESTS: Row[] = [
  [1, 71, 'A note for school', 'Could you please send it by Friday?\n\nThank you\nAnn', 3, { state: 1 }],
  [
    2,
    71,
    'Blue jacket left in the changing room',
    'Size 152, with her name in the collar.',
    20,
    { status: 'confirmed', category_id: 2 },
  ],
  [3, 81, 'Proof of membership', 'For my employer, please.', 12, { status: 'rejected', category_id: 3 }],
  [4, 71, 'Another training day', 'Could the girls train on Mondays, too?', 48, { status: 'rejected', category_id: 3 }],
  [5, 71, 'Health check-up', '', 75, { type: 'health_checkup', status: 'confirmed', category_id: null }],
  ...ANSWERED.flatMap(([subject, text, category_id], index): Row[] =>
    [71, 81].map((member, of) => [
      6 + index * 2 + of,
      member,
      subject,
      text,
      62 + index * 19 + of * 5,
      { status: index % 5 === 3 ? 'rejected' : 'confirmed', category_id },
    ]),
  ),
];

const REASONS: Record<number, string> = {
  3: 'You can download it yourself, from your profile.',
  4: 'The pitch is taken on Mondays. We’ll ask again in spring.',
};

export const requests = collection<Request>('secretariat-requests', ({ records }) =>
  REQUESTS.filter(([, member]) => records(members).get(member)).map(
    ([id, member_id, subject, content, daysAgo, more]) => {
      const isOpen = (more?.status ?? 'open') === 'open';
      return {
        id,
        type: 'custom',
        status: 'open',
        state: 0,
        member_id,
        category_id: 1,
        subject,
        note: null,
        created_at: timeOnDay(-daysAgo, '17:30'),
        last_activity_at: timeOnDay(-daysAgo + 2, '08:55'),
        handled_at: isOpen ? null : timeOnDay(-daysAgo + 2, '08:55'),
        comments_enabled: null,
        created_by_management: false,
        author: authorField(
          records(members).get(member_id),
          member_id === 71 ? { type: 2, name: 'Ann Novak' } : undefined,
        ),
        payload: {
          fields: content
            ? { subject, content }
            : { file_id: 1032, valid_from: timeOnDay(-daysAgo, '00:00').slice(0, 10) },
          meta_data: { rejected_reason: REASONS[id] ?? null },
        },
        ...more,
      };
    },
  ),
);

/** A file of a request. */
export interface RequestAttachment {
  id: number;
  secretariat_request_id: number;
  file_id: number;
  name: string;
  filename: string;
  [field: string]: unknown;
}

/** The numbers of the photos among the files. */
export const REQUEST_PHOTOS = [901, 902, 903];

export const requestAttachments = collection<RequestAttachment>('secretariat-request-attachments', ({ records }) =>
  [
    [1, 'Invitation to the tournament', 'invitation.svg'],
    [1, 'The team', 'team.svg'],
    [2, 'The jacket', 'jacket.svg'],
  ]
    .filter(([request]) => records(requests).get(request))
    .map(([request, name, filename], index) => ({
      id: index + 1,
      secretariat_request_id: Number(request),
      file_id: REQUEST_PHOTOS[index],
      name: String(name),
      filename: String(filename),
      member_file_id: null,
      marked_for_deletion_at: null,
      created_at: timeOnDay(-3, `17:3${index}`),
      updated_at: timeOnDay(-3, `17:3${index}`),
    })),
);
