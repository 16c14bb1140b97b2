/*
 * Describes sample forms: one with all sorts of controls, one in steps and one with lists inside a
 * list. Each keeps its last submission under a fixed key in `saved`, so a new one goes to the same
 * record. Only the family form reads its record back; the others open with the same starting
 * values again. Prices follow the chosen size through `recompute`, which looks them up in `PRICES`
 * and returns new settings by field path.
 */
import { collection } from '../core/collection.ts';
import { dayFromToday } from '../core/dates.ts';
import type { FieldErrors } from '../core/refusal.ts';
import type { Form } from './form-routes.ts';
import { type Item, alert, field, group, heading, hint, required, select, subForm } from './items.ts';

/** What was last saved in each of the sample forms. */
const saved = collection<{ id: string; [field: string]: unknown }>('saved-forms');

/**
 * The address field holds this whole object as one value, not as a field for each part.
 */
const ADDRESS = {
  country_id: 'gb',
  country_name: 'United Kingdom',
  city: 'Riverside',
  postal_code: 'RV4 1FC',
  register_id: null,
  street: '4 Ferry Lane',
};

/**
 * The keys are the ids of the size choices. A size offered in a form but absent here would get the
 * price null.
 */
const PRICES: Record<string, number> = { S: 24, M: 26, L: 28, XL: 30 };

/** Every field type and every kind of text, for looking at controls and for trying them out. */
export const everyField: Form = {
  title: 'Every kind of field',
  // Built anew for each request, so the days counted from today stay current. The price starts at
  // 26 because the size starts at M, and the two must be changed together. The price and 'sent'
  // have `disabled_type` 1: they aren't checked, but what is sent for them is stored. 'kept' has 2
  // and never reaches `store`. 'hidden' isn't checked either, yet is stored when sent.
  items: () => [
    heading('Texts'),
    hint('A plain text may hold <strong>bold words</strong> and <a href="https://example.org">links</a>.'),
    alert('An alert', 'Something that shouldn’t be missed.', 'danger'),
    group('Words', [
      required(
        field('text', 'text', 'Text', { raw: 'Riverside', placeholder: 'A few words', tooltip: 'Shown on a tap' }),
      ),
      field('shortText', 'short', 'Short text', { options: { max_length: 12 }, prefix: '#' }),
      field('textarea', 'long', 'Long text', {
        options: { show_length_counter: true, max_length: 200, min_rows_count: 3 },
      }),
      field('richText', 'rich', 'Formatted text', { raw: '<p>With <strong>bold</strong> words</p>' }),
      field('text', 'title', 'Title in every language', {
        multilingual_type: 1,
        value: { raw: { en: 'Summer camp', cs: 'Letní tábor', de: null }, type: 'Multilingual<String>' },
      }),
      field('text', 'nickname', 'Nickname', {
        help_text: 'Looked up as soon as you leave the field. “Champion” is taken.',
        validation: { depends_on: [] },
      }),
      field('email', 'email', 'E-mail', { raw: 'someone@example.org' }),
      field('url', 'web', 'Web address'),
      field('password', 'secret', 'Password', { options: { min_length: 8 } }),
      field('phone', 'phone', 'Phone', { raw: '(+420)777123456', options: { default_dial_code: '44' } }),
    ]),
    group('Numbers and answers', [
      field('integer', 'count', 'Whole number', { raw: 3, options: { min_int: 0, max_int: 20 } }),
      field('decimal', 'weight', 'Decimal number', { raw: 4.5, suffix: 'kg', options: { step: 0.5, scale: 1 } }),
      field('boolean', 'switch', 'Switch', { is_required: true, raw: false, options: { toggle_switch: true } }),
      field('boolean', 'tick', 'Tick box', { is_required: true, raw: true }),
      field('boolean', 'maybe', 'Yes, no or not said', {
        options: { true_value_label: 'Yes', false_value_label: 'No', null_value_label: 'Not said' },
      }),
    ]),
    group('Choices', [
      select(
        'size',
        'Shirt size',
        { S: 'Small', M: 'Medium', L: 'Large', XL: 'Extra large' },
        { raw: 'M', reactivity: { affected_fields: ['.', 'price'] } },
      ),
      field('integer', 'price', 'Price', {
        raw: PRICES['M'],
        suffix: '£',
        disabled_type: 1,
        help_text: 'Follows the size.',
      }),
      select(
        'days',
        'Days',
        { mo: 'Monday', we: 'Wednesday', fr: 'Friday' },
        { is_multivalued: true, raw: ['mo', 'fr'] },
      ),
      field('select', 'gender', 'From a code list', { options: { select_options_type: 3, select_enum: 'gender' } }),
      field('select', 'team', 'One of the teams', {
        options: {
          select_options_type: 2,
          select_reference_type: 43,
          select_reference_key: 'id',
          select_reference_label: 'name',
        },
      }),
      field('select', 'place', 'A place in a tree', {
        options: {
          select_options_type: 2,
          select_hierarchical: true,
          select_reference_type: 39,
          select_reference_key: 'id',
          select_reference_label: 'name',
          select_hierarchy_child_placeholder: 'Where exactly?',
        },
      }),
      field('consent', 'consent', 'Consent', { options: { consent_id: 2 } }),
    ]),
    group('Days', [
      field('date', 'day', 'Day', { raw: dayFromToday(5) }),
      field('date', 'moment', 'Day and time', { raw: `${dayFromToday(5)} 18:30:00`, options: { has_time: true } }),
      field('range', 'holidays', 'Holidays', {
        raw: { from: dayFromToday(10), to: dayFromToday(17) },
        options: { type: 4 },
      }),
      field('date', 'dates', 'Several days', {
        is_multivalued: true,
        raw: [dayFromToday(1), dayFromToday(8)],
        options: { min_values: 1, max_values: 5 },
      }),
    ]),
    group('Pictures, files and places', [
      field('image', 'photo', 'Picture', { raw: 2 }),
      field('file', 'document', 'File', { options: { type: 9 } }),
      field('color', 'color', 'Colour', { raw: '#0e7490' }),
      field('icon', 'icon', 'Icon', { raw: 'soccer-ball', options: { icon_color: '#0e7490' } }),
      field('address', 'address', 'Address', { raw: ADDRESS }),
    ]),
    group('What can’t be changed', [
      field('text', 'sent', 'Disabled, but sent', { raw: 'Member 12', disabled_type: 1 }),
      field('text', 'kept', 'Only shown', { raw: 'Since 1921', disabled_type: 2, disabled_display_type: 1 }),
      field('text', 'hidden', 'Hidden', { raw: 'unseen', is_visible: false }),
    ]),
  ],
  // Compares the exact spelling, so "champion" passes. It also runs when only some fields are
  // validated, where a nickname that wasn't sent is no error.
  check: ({ nickname }): FieldErrors => (nickname === 'Champion' ? { nickname: 'Somebody else has this one.' } : {}),
  // Choosing L gives the price { raw: 28, type: 'Int' }. These settings are spread over the field
  // and replace its `value` as a whole, so the type has to be repeated. An unknown or missing size
  // empties the price with null.
  recompute: ({ size }) => ({ price: { value: { raw: PRICES[String(size)] ?? null, type: 'Int' } } }),
  store: (record, { records }) => records(saved).put('every-field', record),
};

/** A registration for the camp, one question at a time. */
export const threeSteps: Form = {
  title: 'Summer camp',
  hasSteps: true,
  submit: { text: 'Sign up', color: 1, confirmation: { title: 'Send now?', content: 'This cannot be undone.' } },
  // Each top-level group is one step. Steps leave no trace in the paths, so field names must be
  // unique across all of them. A step can be validated before the later ones are filled in, since
  // validation looks only at the paths that were sent; a required field left empty must therefore
  // be sent, as null for example, to be reported.
  items: () => [
    group('Child', [
      required(field('text', 'first_name', 'First name')),
      required(field('text', 'last_name', 'Last name')),
      select('size', 'Shirt size', { S: 'Small', M: 'Medium', L: 'Large' }),
    ]),
    group('Health', [
      field('textarea', 'allergies', 'Allergies'),
      field('boolean', 'swimmer', 'Can swim', { is_required: true, raw: false, options: { toggle_switch: true } }),
    ]),
    group('Contact', [
      required(field('email', 'email', 'E-mail')),
      required(field('phone', 'phone', 'Phone during the camp', { options: { default_dial_code: '44' } })),
    ]),
  ],
  // A submission is checked without a list of paths, so required fields of all steps have been
  // looked at together before this runs.
  store: (record, { records }) => records(saved).put('three-steps', record),
};

/**
 * One entry of the `children` list as `nested` builds it: "children.0.bags.1.label" ends up as
 * `children[0].bags[1].label`. All parts are optional, since a child may be saved with little more
 * than a name.
 */
interface Child {
  name?: string;
  kit?: string;
  price?: number;
  bags?: { label?: string }[];
}

/** Children with their kit, and the bags of each child: lists within a list. */
export const nestedForms: Form = {
  title: 'Kit for the family',
  // Opens with the family saved last, or with sample data before the first save. The list index of
  // a stored child becomes its position and so the number in its paths.
  items: ({ records }) => [
    required(field('text', 'family', 'Family name', { raw: records(saved).get('family')?.['family'] ?? 'Novak' })),
    subForm(
      'children',
      'Children',
      'Add a child',
      { from: 1, to: 4 },
      storedChildren(records(saved).get('family')),
      child,
    ),
  ],
  // Works on the flat paths, whatever the number of children: "children.1.kit" with L yields
  // "children.1.price" with 28. Every kit that was sent is looked up again, not just the changed
  // one. A price path whose child has been removed matches no field, and `recomputed` leaves it
  // out.
  recompute: (data) =>
    Object.fromEntries(
      Object.entries(data)
        .filter(([path]) => path.endsWith('.kit'))
        .map(([path, kit]) => [
          path.replace(/kit$/, 'price'),
          { value: { raw: PRICES[String(kit)] ?? null, type: 'Int' } },
        ]),
    ),
  // Removed children and bags are already gone, and the gaps are closed. If child 0 of two is
  // removed, the former child 1 is stored first and has position 0 the next time the form opens.
  store: (record, { records }) => records(saved).put('family', record),
};

/**
 * The samples step in when there is no record and also when the record has no `children`. An empty
 * list counts as stored and stays empty.
 */
const storedChildren = (record: Record<string, unknown> | undefined): Child[] =>
  (record?.['children'] as Child[] | undefined) ?? [
    { name: 'Emily', kit: 'M', price: PRICES['M'], bags: [{ label: 'Boots' }] },
    { name: 'Oliver' },
  ];

/**
 * The default {} serves the template, which is filled without a record. Bags are a sub-form of
 * their own, so each child, the template included, brings a template for new bags. Both levels
 * call their button 'remove', and the path tells them apart: true at "children.0.bags.1.remove"
 * drops one bag, while true at "children.0.remove" drops the child with all its bags, as
 * `fieldsOf` then doesn't look inside.
 */
const child = (one: Child = {}): Item[] => [
  required(field('text', 'name', 'Name', { raw: one.name })),
  select(
    'kit',
    'Shirt size',
    { S: 'Small', M: 'Medium', L: 'Large' },
    { raw: one.kit, reactivity: { affected_fields: ['children.@.price'] } },
  ),
  field('integer', 'price', 'Price', { raw: one.price, suffix: '£', disabled_type: 1 }),
  subForm('bags', 'Bags', 'Add a bag', { from: 0, to: 3 }, one.bags ?? [], (bag?: { label?: string }) => [
    required(field('text', 'label', 'What’s inside?', { raw: bag?.label })),
    field('action', 'remove', 'Remove this bag', { options: { action_type: 'remove_button' } }),
  ]),
  field('action', 'remove', 'Remove this child', { options: { action_type: 'remove_button' } }),
];
