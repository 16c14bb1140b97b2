import { COMING_TYPE_ID, ILL_TYPE_ID } from './attendance-types-of-the-cases';
import { Event } from '../records/event';

const HOUR = 3_600_000;
const at = (hours: number): Date => new Date(Date.now() + hours * HOUR);
const between = (from: number, to: number): object => ({ from: at(from), to: at(to) });

const TYPES = {
  training: { id: 1, name: 'Training', color: '#0E7490', has_attendance: true, requires_excuse: true },
  match: { id: 2, name: 'Match', color: '#CF3C4F' },
  camp: { id: 3, name: 'Camp', color: '#17A14E' },
  meeting: { id: 4, name: 'Meeting', color: '#7A4AC0' },
  duty: { id: 5, name: 'Duty', color: '#E78F00' },
};

const COMMON = {
  is_active: true,
  range: between(48, 49.5),
  capacity_main: null,
  capacity_alt: 0,
  _permissions: { basic: { read: true, attend: true, 'access:12': true } },
};

const event = (type: keyof typeof TYPES, purpose: string, more: object = {}): Event =>
  new Event({ ...COMMON, id: 1, name: TYPES[type].name, event_type: TYPES[type], purpose, ...more });

const meeting = (more?: object): Event => event('meeting', 'none', more);
const training = (more?: object): Event => event('training', 'none', more);
const match = (answer: object | null, more?: object): Event =>
  event('match', 'nomination', { my_attendance: answer && { is_approved: true, ...answer }, ...more });
const camp = (answer: object | null, more?: object): Event =>
  event('camp', 'application', { my_attendance: answer, ...more });
const duty = (answer: object | null, more?: object): Event =>
  event('duty', 'organizing', { my_attendance: answer, ...more });

const answered = (is_attending: boolean | null, more: object = {}): object => ({
  my_attendance: { is_attending, confirmed_at: at(-2), ...more },
});
const past = { range: between(-3, -1) };
const full = { capacity_main: 1, capacity_alt: 0, summary: { confirmed: 1, total: { expected_confirmed: 1 } } };
const onlySubstitutes = { ...full, capacity_alt: 2 };
const closed = { enrollment_range: { to: at(-1) } };
const opensLater = { enrollment_range: { from: at(5) } };

/** Every kind of event in every state of the member's answer. */
export const EVENT_CASES: readonly (readonly [name: string, event: Event])[] = [
  ['A meeting, not answered', meeting()],
  ['A meeting, coming', meeting(answered(true))],
  ['A meeting, not coming', meeting(answered(false, { attendance_note: 'Working late' }))],
  ['A meeting with places for substitutes only', meeting(onlySubstitutes)],
  ['A full meeting', meeting(full)],
  ['A meeting that is over, attended', meeting({ ...past, ...answered(true) })],
  ['A cancelled meeting', meeting({ is_archived: true })],
  ['A training, not answered', training()],
  ['A training, coming', training(answered(true, { attendance_type_id: COMING_TYPE_ID }))],
  ['A training, ill', training(answered(false, { attendance_type_id: ILL_TYPE_ID, attendance_note: 'Fever' }))],
  ['A training, closed before it starts', training(closed)],
  ['A training that is over', training({ ...past, ...answered(true, { attendance_type_id: COMING_TYPE_ID }) })],
  ['A match without a nomination', match(null)],
  ['A match, nominated', match({})],
  [
    'A match, nominated, with a price',
    match({}, { payment_group_ids: [1], payment_groups: [{ amount: 12, currency_id: 'GBP' }] }),
  ],
  ['A match, accepted as a substitute', match({ is_attending: true, is_alternate: true })],
  ['A match, rejected', match({ is_attending: false, attendance_note: 'Exam tomorrow' })],
  ['A full match, nominated', match({}, full)],
  ['A match whose nomination was withdrawn', match({ is_approved: false })],
  ['A match that can be answered later', match({}, opensLater)],
  ['A match that is over, attended', match({ is_attending: true }, past)],
  ['A camp to sign up for', camp(null)],
  ['A camp that opens later', camp(null, opensLater)],
  ['A camp whose sign-up is over', camp(null, closed)],
  ['A full camp', camp(null, full)],
  ['A camp, waiting for approval', camp({ is_attending: true })],
  ['A camp, approved', camp({ is_attending: true, is_approved: true, stated_at: at(-1) })],
  ['A camp, turned down', camp({ is_attending: true, is_approved: false, stated_at: at(-1) })],
  ['A camp, cancelled by the member', camp({ is_attending: false, confirmed_at: at(-1) })],
  ['A camp that is over, attended', camp({ is_attending: true, is_approved: true, stated_at: at(-9) }, past)],
  ['A camp for others', camp(null, { _permissions: { basic: { read: true } } })],
  ['A duty to sign up for', duty(null)],
  ['A duty, waiting for approval', duty({ is_attending: true })],
  ['A duty, approved', duty({ is_attending: true, is_approved: true, stated_at: at(-1) })],
];
