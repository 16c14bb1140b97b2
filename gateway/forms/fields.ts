import { FIELD_TYPES, type FieldItem, type Item } from './items.ts';

/** The values of a form as they are sent: flat, by paths such as "children.0.first_name". */
export type FormData = Record<string, unknown>;

/** All fields of a form by their paths; those of a sub-form once for each of its items that hasn't been removed. */
export function fieldsOf(items: readonly Item[], data: FormData, prefix = ''): Map<string, FieldItem> {
  const fields = new Map<string, FieldItem>();
  for (const item of items) {
    if (item.kind === 'field') fields.set(prefix + item.name, item);
    if (item.kind === 'group') for (const [path, one] of fieldsOf(item.items, data, prefix)) fields.set(path, one);
    if (item.kind !== 'sub_form') continue;
    for (const index of indexesIn(data, `${prefix}${item.name}.`)) {
      const known = item.items.find(({ position }) => position === index) ?? item.new_template;
      const itemPath = `${prefix}${item.name}.${index}.`;
      if (isRemoved(known.items, data, itemPath)) continue;
      const inside = fieldsOf(known.items, data, itemPath);
      for (const [path, one] of inside) fields.set(path, one);
    }
  }
  return fields;
}

const isRemoved = (items: readonly Item[], data: FormData, prefix: string): boolean =>
  items.some((item) => item.kind === 'field' && item.type === FIELD_TYPES.action && data[prefix + item.name] === true);

const indexesIn = (data: FormData, prefix: string): number[] =>
  [
    ...new Set(
      Object.keys(data)
        .filter((path) => path.startsWith(prefix))
        .map((path) => parseInt(path.slice(prefix.length))),
    ),
  ]
    .filter((index) => !Number.isNaN(index))
    .sort((one, other) => one - other);

/** The sent values as a record, with sub-forms as lists. */
export function nested(data: FormData): Record<string, unknown> {
  const record: Record<string, unknown> = {};
  for (const [path, value] of Object.entries(data)) {
    const keys = path.split('.');
    let target: Record<string, unknown> = record;
    keys.slice(0, -1).forEach((key, at) => {
      target[key] ??= /^\d+$/.test(keys[at + 1]) ? [] : {};
      target = target[key] as Record<string, unknown>;
    });
    target[keys[keys.length - 1]] = value;
  }
  return withoutGaps(record) as Record<string, unknown>;
}

/** Removed items leave an empty place in their list. */
function withoutGaps(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((item) => item !== undefined).map(withoutGaps);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, withoutGaps(item)]));
}
