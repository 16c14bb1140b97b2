import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';

export interface Consent {
  id: number;
  name: string;
  content: string;
  is_required: boolean;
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

export const consents = collection<Consent>('consents', ({ club }) =>
  TEXTS.map(([name, is_required, text], index) => ({
    id: index + 1,
    name,
    content: `<h3>${name}</h3><p>${text}</p><p>${String(club['official_name'])}</p>`,
    is_required,
    allow_withdrawal: !is_required,
    age_range: { from: null, to: null },
    valid_months: null,
    is_active: true,
    position: index,
    type: index ? 0 : 1,
    active_version_id: index + 1,
    created_at: timeOnDay(-400, '10:00'),
    updated_at: timeOnDay(-400, '10:00'),
  })),
);

/** What members have answered: 1 granted, 2 declined. */
export const consentStatements = collection<{ id: number; consent_id: number; member_id: number; state: number }>(
  'consent-statements',
);
