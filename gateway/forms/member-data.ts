/*
 * Describes the forms that show, change and create members, and the one that corrects a
 * representative. `items` builds the fields from stored records, and `store` takes the checked
 * values back under the same names, so a field's name must match the property it is kept in.
 * Permission is checked while the items are built, which happens before a submission is checked or
 * stored as well as when the form is read.
 */
import type { Context } from '../core/context.ts';
import { ageOn } from '../core/dates.ts';
import { Refusal } from '../core/refusal.ts';
import { type Member, members } from '../data/members.ts';
import { representatives } from '../data/representatives.ts';
import { passDataCheck } from '../endpoints/members.ts';
import type { Form } from './form-routes.ts';
import { type FieldItem, type Item, field, group, required } from './items.ts';

/** The member in the address, if the user may act for them. */
function memberOf({ params, record, user }: Context): Member {
  const member = record(members, params.id);
  // Admins pass for any member, other users only for the ids in their `member_ids`.
  if (!user.is_admin && !user.member_ids.includes(member.id)) throw new Refusal('Unauthorized');
  return member;
}

/**
 * Takes a partial member so that the creation form can pass {} and get the same fields with null
 * values.
 */
const personal = (member: Partial<Member>): FieldItem[] => [
  required(field('text', 'first_name', 'First name', { raw: member.first_name })),
  required(field('text', 'last_name', 'Last name', { raw: member.last_name })),
  required(field('date', 'birthdate', 'Date of birth', { raw: member.birthdate })),
  field('select', 'gender', 'Gender', {
    value: { raw: member.gender ?? null, type: 'Enum<String,gender>' },
    options: { select_options_type: 3, select_enum: 'gender' },
  }),
];

const contacts = (member: Partial<Member>): FieldItem[] => [
  required(field('email', 'contact_email', 'E-mail', { raw: member['contact_email'] })),
  field('phone', 'phone_number', 'Phone', { raw: member['phone_number'], options: { default_dial_code: '44' } }),
  field('address', 'address', 'Address', { raw: member['address'] }),
];

/** What members keep up to date themselves. */
export const memberUpdate: Form = {
  title: 'Edit data',
  items: (context) => {
    const member = memberOf(context);
    // The profile page shows these two in its own way.
    const is_visible = !context.search.has('readonly');
    // The federation number has `disabled_type` 2, so it is shown but left out of the values
    // handed to `store`, even if somebody sends it. The `!!` on the phone switch turns a missing
    // value into false, which gives this required field an answer from the start.
    return [
      group('Personal', [
        field('image', 'image_id', 'Photo', { raw: member.image_id, is_visible }),
        ...personal(member),
        field('text', 'external_id', 'Federation number', {
          raw: `FA-${member.id}`,
          disabled_type: 2,
          help_text: 'The club looks after this one.',
        }),
      ]),
      group('Contact', contacts(member)),
      group('Profile', [
        field('textarea', 'profile_bio', 'About me', {
          raw: member['profile_bio'],
          options: { max_length: 300 },
          is_visible,
        }),
        field('url', 'profile_web', 'Web', { raw: member['profile_web'], placeholder: 'https://' }),
        field('boolean', 'is_phone_private', 'Hide my phone number from other members', {
          is_required: true,
          raw: !!member['is_phone_private'],
          options: { toggle_switch: true },
        }),
      ]),
    ];
  },
  /** Whoever saves has looked at the data. */
  store: (record, context) => {
    // Only the id is needed here. What `passDataCheck` returns reaches the app as the form's
    // result.
    const { id } = memberOf(context);
    context.records(members).put(id, record);
    return passDataCheck(context, id);
  },
};

/** What this club wants to know besides. */
export const memberProfile: Form = {
  title: 'Custom fields',
  submit: false,
  items: (context) => {
    const { id, birthdate } = memberOf(context);
    // Applied last, so it overrides the 0 that `field` sets. These values are neither checked nor
    // kept.
    const shownOnly = (one: FieldItem): FieldItem => ({ ...one, disabled_type: 2, disabled_display_type: 1 });
    // Sample values worked out from the member: at 13 the shirt is '146', at 14 it is 'L'; id 9
    // divides by 3 and gets the allergies, id 10 gets 'None'; travelling alone starts at 12.
    const fields = [
      field('text', 'shirt_size', 'Shirt size', { raw: ageOn(birthdate) < 14 ? '146' : 'L' }),
      field('text', 'allergies', 'Allergies', { raw: id % 3 ? 'None' : 'Nuts, bee stings' }),
      field('boolean', 'travels_alone', 'May travel alone', { raw: ageOn(birthdate) > 11 }),
    ];
    return [group('', fields.map(shownOnly))];
  },
};

/** Staff adds somebody; `defaults` may name the representative to start from. */
export const memberCreation: Form = {
  title: 'New member',
  submit: { text: 'Create member' },
  items: ({ search, records }) => {
    const defaults = search.get('defaults');
    // `defaults` is a JSON object in base64, with member properties as its keys. Without it, the
    // form starts from an empty object.
    const known = (defaults ? JSON.parse(Buffer.from(defaults, 'base64').toString()) : {}) as Partial<Member>;
    // Somebody who acts for members becomes one: their data are known.
    const representative = records(representatives).get(known['member_representative_id']);
    // The representative's data fill the gaps, and whatever `defaults` names itself wins, because
    // it is spread last. Without a representative nothing is added.
    Object.assign(known, { ...representative, ...known });
    // The suggestion goes into `value.default` while `raw` stays null, since nothing is stored
    // yet.
    const withDefaults = (item: FieldItem): Item => ({
      ...item,
      value: { ...item.value, default: known[item.name] ?? null },
    });
    // Carries the representative's id from this description to `store`. Being hidden, it is
    // skipped by `checkFields`, but it is still kept, because only `disabled_type` 2 drops a sent
    // value.
    const hidden = field('integer', 'member_representative_id', '', { raw: representative?.id, is_visible: false });
    return [
      group('Personal', personal({}).map(withDefaults)),
      group('Contact', contacts({}).map(withDefaults)),
      // In a group of its own: a hidden field hides its whole level. An answer no longer names the defaults.
      group('', [hidden]),
    ];
  },
  store: (record, { records }) => {
    const representative = records(representatives).get(record['member_representative_id']);
    // Marks the representative as having a member of their own, once the new member is created
    // from them.
    if (representative) records(representatives).put(representative.id, { has_main_member: true });
    // The fixed values follow the spread, so they win over a sent value of the same name.
    return records(members).add({
      ...(record as unknown as Member),
      image_id: null,
      is_admin: false,
      user_id: null,
      deleted_at: null,
      team_ids: [],
      personal_data_check: { is_required: true },
    });
  },
};

/** Staff corrects the data of somebody who acts for members. */
export const representativeUpdate: Form = {
  title: 'Edit representative',
  items: (context) => {
    // `store` below has no check of its own. It relies on this one, which runs first because an
    // answer describes the form before it stores anything.
    if (!context.user.is_admin) throw new Refusal('Unauthorized');
    const { first_name, last_name, contact_email, phone_number } = context.record(representatives, context.params.id);
    return [
      required(field('text', 'first_name', 'First name', { raw: first_name })),
      required(field('text', 'last_name', 'Last name', { raw: last_name })),
      required(field('email', 'contact_email', 'E-mail', { raw: contact_email })),
      field('phone', 'phone_number', 'Phone', { raw: phone_number, options: { default_dial_code: '44' } }),
    ];
  },
  store: (record, { records, params }) => records(representatives).put(params.id, record),
};
