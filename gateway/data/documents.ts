import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { timeOnDay } from '../core/dates.ts';

export interface Document {
  id: number;
  name: string | null;
  description: string | null;
  is_active: boolean;
  /** Those of one team; the others are for everybody. */
  team_ids: number[];
  files: {
    id: number;
    file_id: number;
    name: string | null;
    filename: string;
    mime_type: string;
    size: number;
    [field: string]: unknown;
  }[];
  [field: string]: unknown;
}

type Row = [name: string, text: string | null, files: string[], more?: Partial<Document>];

/** From the oldest to the newest. */
const DOCUMENTS: Row[] = [
  ['Club rules', 'What we agreed on, on two pages.', ['club-rules.pdf']],
  [
    'Membership fees',
    'All fees of this season, with the discounts for brothers and sisters.',
    ['fees.pdf', 'discounts.pdf'],
  ],
  ['Child protection', 'Whom to talk to, and what our coaches promise.', ['child-protection.pdf']],
  ['Travel forms', 'For away matches and the summer camp.', ['parental-consent.pdf', 'health-form.pdf']],
  ['Changing rooms: who has which key', null, ['keys.xlsx']],
  ['First aid at the pitch', 'Where the cases hang, and whom to call.', ['first-aid.pdf']],
  ['Annual report', null, ['annual-report.pdf', 'accounts.xlsx']],
  ['How to wash the kit', 'Inside out, 30 degrees, no softener. Never in the dryer.', []],
  ['Old pitch plan', 'Until the new one comes.', ['pitch-plan.pdf'], { is_active: false }],
  ['Insurance', 'What is covered, and how to report an injury.', ['insurance.pdf', 'injury-report.pdf']],
  ['Referee courses', 'Dates for the whole region.', ['courses.pdf']],
  ['Driving to away matches', 'Who drives gets the fuel back: fill in the form and hand it in.', ['fuel-form.docx']],
  ['Pitch booking', 'How to book the small pitch for a birthday.', []],
  ['Kit sizes', 'Measure first, order then.', ['size-table.pdf']],
  ['Coaches’ handbook', null, ['handbook.pdf'], { team_ids: [9, 10] }],
  ['Minutes of the general meeting', null, ['minutes.pdf']],
  ['Photos: what we may publish', 'And how to take a consent back.', ['photo-consent.pdf']],
  ['Volunteers at the summer party', null, []],
  ['Clubhouse menu', 'Prices since autumn.', ['menu.pdf']],
  ['Training plan for the holidays', 'Ten minutes a day are enough.', ['plan.pdf'], { team_ids: [5] }],
  ['Floodlights', 'How to switch them on, and above all off.', ['floodlights.pdf']],
  ['Lost and found', 'Everything waits in the blue box until the end of the month.', []],
  ['Winter timetable', null, ['timetable.pdf']],
  ['Anti-doping', 'What even children should know.', ['anti-doping.pdf']],
  ['Parking at home matches', 'Please leave the lane to the farm free.', ['parking-map.png']],
  ['Tournament rules, under 11', null, ['rules-u11.pdf'], { team_ids: [5] }],
  ['Donations', 'We send a receipt for every amount.', ['receipt-form.pdf']],
  ['New members: the first month', 'Come three times, then decide.', ['welcome.pdf']],
  ['Nutrition on match days', 'Bananas, water and an early breakfast.', ['nutrition.pdf']],
  ['Spring calendar', 'All home matches on one page, to hang on the fridge.', ['spring-calendar.pdf', 'scan_0042.pdf']],
];

const MIME_TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

export const documents = collection<Document>('documents', () =>
  DOCUMENTS.map(([name, text, files, more], index) => ({
    id: index + 1,
    name,
    description: text && `<p>${text}</p>`,
    is_active: true,
    created_at: timeOnDay(-20 * (DOCUMENTS.length - index), '10:00'),
    updated_at: timeOnDay(-9 * (DOCUMENTS.length - index), '10:00'),
    created_by_user_id: 10,
    team_group_ids: [],
    team_ids: [],
    files: files.map((filename, position) => ({
      id: index * 10 + position + 1,
      document_id: index + 1,
      file_id: 1000 + index * 10 + position + 1,
      /** Whoever scans has better things to do than to find names. */
      name: filename.startsWith('scan') ? null : filename.replace(/\.\w+$/, '').replaceAll('-', ' '),
      filename,
      mime_type: MIME_TYPES[filename.split('.')[1]],
      size: 48_213 + index * 1000,
      created_at: timeOnDay(-20 * (DOCUMENTS.length - index), '10:00'),
    })),
    ...more,
  })),
);

/** A file or document of an event or a post. */
export interface Attached {
  name?: string | null;
  relation_id: number;
}

/** Chosen documents come without a name: they have their own. */
export const withNames = <T extends Attached>(attached: readonly T[], { records }: Pick<Context, 'records'>): T[] =>
  attached.map((one) => ({ ...one, name: one.name ?? records(documents).get(one.relation_id)?.name ?? null }));
