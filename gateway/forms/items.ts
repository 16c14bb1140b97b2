/** The field types of a form, by what they hold. */
export const FIELD_TYPES = {
  text: 0,
  textarea: 1,
  integer: 2,
  boolean: 3,
  richText: 4,
  select: 5,
  date: 7,
  image: 8,
  decimal: 9,
  email: 10,
  url: 11,
  file: 12,
  address: 13,
  color: 14,
  icon: 15,
  password: 16,
  phone: 17,
  consent: 18,
  action: 19,
  range: 20,
  shortText: 21,
} as const;
export type FieldType = keyof typeof FIELD_TYPES;

/** What a stored value of a type is called where it is only shown. */
const VALUE_TYPES: Partial<Record<FieldType, string>> = {
  integer: 'Int',
  boolean: 'Bool',
  richText: 'Html',
  date: 'Date',
  decimal: 'Decimal',
  email: 'Email',
  url: 'Url',
  file: 'Ref<15>',
  address: 'FullAddress',
  phone: 'PhoneNumber',
  range: 'Range<Date>',
};

/**
 * `name` is only the last part of a path: `fieldsOf` puts the prefix of the surrounding sub-form
 * in front of it.
 */
export interface FieldItem {
  kind: 'field';
  name: string;
  type: number;
  label: string;
  is_required: boolean;
  /** 1 disabled but sent, 2 disabled and never sent */
  disabled_type: number;
  options: Record<string, unknown>;
  value: { raw: unknown; type: string; [part: string]: unknown };
  [setting: string]: unknown;
}

/**
 * A group adds nothing to the paths of its fields, so names must differ across all groups of the
 * same level, or one field replaces the other in `fieldsOf`.
 */
export interface GroupItem {
  kind: 'group';
  items: Item[];
  [setting: string]: unknown;
}

export interface TextItem {
  kind: 'text';
  text: string;
  [setting: string]: unknown;
}

export interface SubFormItem {
  kind: 'sub_form_item';
  /**
   * Matched with the number in a path: "children.1.name" belongs to the item whose position is 1.
   */
  position: number;
  items: Item[];
  [setting: string]: unknown;
}

export interface SubForm {
  kind: 'sub_form';
  name: string;
  items: SubFormItem[];
  /**
   * Describes the items that the user adds. With two stored items, "children.2.name" finds no
   * position 2 and is checked against this template.
   */
  new_template: SubFormItem;
  [setting: string]: unknown;
}

export type Item = FieldItem | GroupItem | TextItem | SubForm | SubFormItem;

/**
 * Spread first in each builder, so that later settings can override it. The position of top-level
 * items is set afterwards, in `positioned`.
 */
const VISIBLE = { is_visible: true, position: 0 };

export interface FieldSettings {
  /** The stored value. */
  raw?: unknown;
  value?: FieldItem['value'];
  options?: Record<string, unknown>;
  [setting: string]: unknown;
}

/** A field that is optional and empty unless the settings say otherwise. */
export function field(type: FieldType, name: string, label: string, settings: FieldSettings = {}): FieldItem {
  // `raw` is the short way: an integer with `raw: 3` gets the value { raw: 3, type: 'Int' }, and a
  // type without an entry in `VALUE_TYPES` gets 'String'. A given `value` replaces all of that,
  // and `raw` is then ignored. An undefined `raw` becomes null, so callers can pass on a property
  // that a record lacks.
  const { raw = null, value, ...rest } = settings;
  return {
    ...VISIBLE,
    kind: 'field',
    name,
    type: FIELD_TYPES[type],
    label,
    label_type: 0,
    is_required: false,
    disabled_type: 0,
    is_frontend_ready: true,
    options: {},
    value: value ?? { raw, type: VALUE_TYPES[type] ?? 'String' },
    ...rest,
  };
}

/**
 * Returns a copy; the field passed in stays as it was.
 */
export const required = (one: FieldItem): FieldItem => ({ ...one, is_required: true });

export const group = (label: string, items: Item[], settings: object = {}): GroupItem => ({
  ...VISIBLE,
  kind: 'group',
  label,
  items,
  ...settings,
});

export const hint = (text: string): TextItem => ({ ...VISIBLE, kind: 'text', type: 1, text });
export const heading = (text: string): TextItem => ({ ...VISIBLE, kind: 'text', type: 3, text });
export const alert = (title: string, text: string, color_type = 'warning'): TextItem => ({
  ...VISIBLE,
  kind: 'text',
  type: 2,
  title,
  text,
  color_type,
});

/**
 * The caller's options are merged over the generated ones instead of replacing them, so adding an
 * option doesn't lose the choices. { S: 'Small' } becomes [{ id: 'S', value: 'Small' }].
 */
export const select = (
  name: string,
  label: string,
  choices: Record<string, string>,
  settings: FieldSettings = {},
): FieldItem =>
  field('select', name, label, {
    ...settings,
    options: {
      select_kind: 1,
      select_options_type: 1,
      select_options: Object.entries(choices).map(([id, value]) => ({ id, value })),
      ...settings.options,
    },
  });

/** A list of equal little forms. `fill` gives the items of one of them, filled with a stored record or empty. */
export function subForm<T>(
  name: string,
  label: string,
  add: string,
  limit: { from: number | null; to: number | null },
  stored: readonly T[],
  fill: (record?: T) => Item[],
): SubForm {
  // Without a record, `fill` has to cope with undefined; that is how the template is made.
  const item = (position: number, record?: T): SubFormItem => ({
    ...VISIBLE,
    kind: 'sub_form_item',
    label: null,
    position,
    items: fill(record),
  });
  return {
    ...VISIBLE,
    kind: 'sub_form',
    name,
    label,
    limit,
    new_button: { text: add },
    new_template: item(0),
    items: stored.map((record, position) => item(position, record)),
  };
}
