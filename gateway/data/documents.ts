import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';

export interface Document {
  id: number;
  name: string;
  files: { id: number; file_id: number; name: string; filename: string; mime_type: string; size: number }[];
  [field: string]: unknown;
}

const DOCUMENTS: [name: string, text: string, files: string[]][] = [
  ['Club rules', 'What we agreed on, on two pages.', ['club-rules.pdf']],
  [
    'Membership fees',
    'All fees of this season, with the discounts for brothers and sisters.',
    ['fees.pdf', 'discounts.pdf'],
  ],
  ['Child protection', 'Whom to talk to, and what our coaches promise.', ['child-protection.pdf']],
  ['Travel forms', 'For away matches and the summer camp.', ['parental-consent.pdf', 'health-form.pdf']],
];

export const documents = collection<Document>('documents', () =>
  DOCUMENTS.map(([name, text, files], index) => ({
    id: index + 1,
    name,
    description: `<p>${text}</p>`,
    is_active: true,
    created_at: timeOnDay(-200 + index * 20, '10:00'),
    updated_at: timeOnDay(-30 - index * 5, '10:00'),
    created_by_user_id: 10,
    team_group_ids: [],
    files: files.map((filename, position) => ({
      id: index * 10 + position + 1,
      document_id: index + 1,
      /** Files up to 99 are the club's own documents. */
      file_id: index * 10 + position + 1,
      name: filename.replace('.pdf', '').replaceAll('-', ' '),
      filename,
      mime_type: 'application/pdf',
      size: 48_213 + index * 1000,
      created_at: timeOnDay(-200, '10:00'),
    })),
  })),
);
