/*
 * Describes the public registration form and keeps each submission as an open registration. The
 * field names become the keys of the stored record, next to a status and a time of creation. No
 * member is created here, and the e-mail is kept as `email`, whereas the member forms call it
 * `contact_email`.
 */
import { collection } from '../core/collection.ts';
import { now } from '../core/dates.ts';
import type { FieldErrors } from '../core/refusal.ts';
import type { Form } from './form-routes.ts';
import { alert, field, group, heading, hint, required } from './items.ts';

/** People who would like to join. */
export const registrations = collection<{ id: number; [field: string]: unknown }>('registrations');

/** The way into a club for somebody who has no account yet. */
export const registration: Form = {
  title: 'New registration',
  hasCaptcha: true,
  submit: { text: 'Send registration', color: 1 },
  items: ({ club }) => [
    hint(`<p>${String(club['registration_perex'])} ${String(club['registration_note'])}</p>`),
    group('Who would like to join?', [
      required(field('text', 'first_name', 'First name', { autocomplete: 'given-name' })),
      required(field('text', 'last_name', 'Last name', { autocomplete: 'family-name' })),
      required(field('date', 'birthdate', 'Date of birth', { options: { max_datetime: now().slice(0, 10) } })),
      field('select', 'gender', 'Gender', { options: { select_options_type: 3, select_enum: 'gender' } }),
    ]),
    heading('How can we reach you?'),
    required(field('email', 'email', 'E-mail', { autocomplete: 'email' })),
    required(field('phone', 'phone_number', 'Phone', { options: { default_dial_code: '44' } })),
    field('address', 'address', 'Address'),
    field('textarea', 'note', 'Anything we should know?', { options: { max_length: 500, show_length_counter: true } }),
    alert('Under 18?', 'Please give us the e-mail and phone number of a parent.', 'secondary'),
    required(field('consent', 'consent', 'Personal data', { options: { consent_id: 1 } })),
  ],
  // A 2 is a filled value, so the required check lets it through and this one has to refuse it. A
  // missing consent is left to the required check.
  check: ({ consent }): FieldErrors => (consent === 2 ? { consent: 'We can’t register you without it.' } : {}),
  // Status and time follow the spread, so sent values can't replace them.
  store: (record, { records }) => records(registrations).add({ ...record, status: 'open', created_at: now() }),
};
