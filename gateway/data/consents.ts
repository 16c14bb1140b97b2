import { type Collection, type Identified, type Records, collection } from '../core/collection.ts';
import { now, timeOnDay } from '../core/dates.ts';
import { members } from './members.ts';

export interface Consent {
  id: number;
  name: string;
  content: string;
  is_required: boolean;
  is_active: boolean;
  active_version_id: number;
  /** Whoever agrees has to follow a link in an e-mail. */
  mail_verification: boolean;
  /** False: somebody else answers for the member. */
  my_statement_acceptable: boolean;
  [field: string]: unknown;
}

export interface ConsentVersion {
  id: number;
  consent_id: number;
  content: string;
  created_at: string;
  updated_at: string;
}

export const STATES = { pending: 0, granted: 1, declined: 2, withdrawn: 3 } as const;

/** What a member has answered. */
export interface ConsentStatement {
  id: number;
  consent_id: number;
  version_id: number;
  member_id: number;
  state: number;
  created_at: string;
  confirmed_at: string | null;
  withdrawn_at: string | null;
  expiration_at: string | null;
  /** Stands in the link of the e-mail and is never sent to the app. */
  token?: string;
  [field: string]: unknown;
}

const TEXTS: [name: string, isRequired: boolean, text: string][] = [
  [
    'Personal data',
    true,
    'We keep your name, your date of birth and your contacts as long as you are a member, and give them to nobody but the federation.',
  ],
  ['Photos', false, 'Pictures from matches and trainings may appear on our website and on the walls of the teams.'],
];

const PERSONAL_DATA = 1;
const PHOTOS = 2;
/** Before the federation was named in it. */
const FORMER_VERSION = 3;
const RENEWED = -120;

export const consents = collection<Consent>('consents', ({ club }) =>
  TEXTS.map(([name, is_required, text], index) => ({
    id: index + 1,
    name,
    content: `<p>${text}</p><p>${String(club['official_name'])}</p>`,
    is_required,
    allow_withdrawal: !is_required,
    mail_verification: false,
    my_statement_acceptable: true,
    age_range: { from: null, to: null },
    valid_months: null,
    is_active: true,
    position: index,
    type: index ? 0 : 1,
    active_version_id: index + 1,
    created_at: timeOnDay(-400, '10:00'),
    updated_at: timeOnDay(index ? -400 : RENEWED, '10:00'),
  })),
);

export const consentVersions = collection<ConsentVersion>('consent-versions', ({ records }) => [
  ...records(consents)
    .all()
    .map(({ id, active_version_id, content, updated_at }) => ({
      id: active_version_id,
      consent_id: id,
      content,
      created_at: String(updated_at),
      updated_at: String(updated_at),
    })),
  {
    id: FORMER_VERSION,
    consent_id: PERSONAL_DATA,
    content: '<p>We keep your name, your date of birth and your contacts.</p>',
    created_at: timeOnDay(-400, '10:00'),
    updated_at: timeOnDay(-400, '10:00'),
  },
]);

/** Everybody has answered both: Bob (81) with the statements 811 and 812. Photos were refused once and later allowed. */
export const consentStatements = collection<ConsentStatement>('consent-statements', ({ records }) => {
  const answer = (id: string, member_id: number, consent_id: number, day: number, more: object = {}) => ({
    id: Number(id),
    consent_id,
    version_id: consent_id,
    member_id,
    state: STATES.granted,
    created_at: timeOnDay(day, '18:20'),
    confirmed_at: timeOnDay(day, '18:20'),
    withdrawn_at: null,
    expiration_at: null,
    ...more,
  });
  return records(members)
    .all()
    .flatMap(({ id }) => [
      answer(`${id}91`, id, PERSONAL_DATA, -390, {
        version_id: FORMER_VERSION,
        expiration_at: timeOnDay(RENEWED, '10:00'),
      }),
      answer(`${id}92`, id, PHOTOS, -390, { state: STATES.withdrawn, withdrawn_at: timeOnDay(-300, '09:05') }),
      answer(`${id}${PERSONAL_DATA}`, id, PERSONAL_DATA, -118),
      answer(`${id}${PHOTOS}`, id, PHOTOS, -210),
    ]);
});

interface Knowing {
  records: <T extends Identified>(collection: Collection<T>) => Records<T>;
}

const isOver = ({ withdrawn_at, expiration_at, state }: ConsentStatement): boolean =>
  state === STATES.withdrawn || !!withdrawn_at || (!!expiration_at && expiration_at <= now());

/** The answer that counts now, or still waits for its e-mail. */
export const currentStatement = ({ records }: Knowing, consentId: number, memberId: number | undefined) =>
  records(consentStatements)
    .all()
    .findLast(
      (statement) => statement.consent_id === consentId && statement.member_id === memberId && !isOver(statement),
    );

/** What the member still has to answer; also what waits for an e-mail. */
export const isUnconfirmed = (context: Knowing, { id, is_active }: Consent, memberId: number): boolean =>
  is_active && !currentStatement(context, id, memberId)?.state;

export const countUnconfirmed = (context: Knowing, memberId: number | undefined): number =>
  memberId
    ? context
        .records(consents)
        .all()
        .filter((consent) => isUnconfirmed(context, consent, memberId)).length
    : 0;
