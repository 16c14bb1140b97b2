import { noContent } from '../core/answer.ts';
import { collection } from '../core/collection.ts';
import type { Context } from '../core/context.ts';
import { type FieldErrors, invalid } from '../core/refusal.ts';
import type { Handler, OpenHandler, RouteTable } from '../core/routes.ts';
import { checkFields } from './check-fields.ts';
import { type FormData, fieldsOf, nested } from './fields.ts';
import type { FieldItem, Item } from './items.ts';

/** A form that the app draws from this description. */
export interface Form {
  title: string;
  /** Filled with the stored values. */
  items: (context: Context) => Item[];
  /** False: the form is only read. */
  submit?:
    { text: string; confirmation?: { title: string; content: string }; color?: number; placement?: number } | false;
  /** The top-level groups are steps. */
  hasSteps?: boolean;
  hasCaptcha?: boolean;
  /** Fields that follow what was just typed: their new settings by path. */
  recompute?: (data: FormData, context: Context) => Record<string, Partial<FieldItem>>;
  /** What only the club can know to be wrong, by field path. */
  check?: (data: FormData, context: Context) => FieldErrors;
  /** Keeps the values; what it returns reaches the app as the result. */
  store?: (record: Record<string, unknown>, context: Context) => unknown;
}

/** A test may change a form's description: the record "forms/members/data_update/81" with other `items`, for example. */
const changes = collection<{ id: string; [part: string]: unknown }>('forms');

const isOff = (field: FieldItem): boolean => field.disabled_type === 2;

/** The endpoints of one form. `access` is `anyone` for forms that need no sign-in. */
export function formRoutes(
  id: string,
  form: Form,
  access: (handle: Handler) => Handler | OpenHandler = (own) => own,
): RouteTable {
  const path = `forms/${id}`;
  const write = access((context) => answer(form, context));
  return {
    [`GET ${path}`]: access((context) => ({ form: describe(form, context) })),
    [`POST ${path}`]: write,
    [`PUT ${path}`]: write,
  };
}

function describe(form: Form, context: Context) {
  const isReadonly = form.submit === false || context.search.has('readonly');
  return {
    items: positioned(form.items(context)),
    methods: [],
    top_level_tabs: !!form.hasSteps,
    title: { text: form.title },
    submit: isReadonly ? null : (form.submit ?? { text: 'Save' }),
    captcha_type: form.hasCaptcha ? 'google_recaptcha_v3' : null,
    default_language: { id: 'en', name: 'English', original_name: 'English', alpha2: 'en' },
    error: null,
    ...context.records(changes).get(context.path.replace(/^.*\/forms\/|\/$/g, '')),
  };
}

const positioned = (items: Item[]): Item[] => items.map((item, position) => ({ ...item, position }));

function answer(form: Form, context: Context): unknown {
  const { action, data = {} } = context.filled('action') as { action: string; data?: FormData };
  const { items } = describe(form, context);
  if (action === 'update_form_fields') return { form: { ...recomputed(form, items, data, context) } };
  const errors = {
    ...checkFields(items, data, context.language, action === 'validate' ? Object.keys(data) : undefined),
    ...form.check?.(data, context),
  };
  if (Object.keys(errors).length) throw invalid(withPrefix(errors));
  if (action === 'validate') return noContent();
  const kept = Object.fromEntries(
    [...fieldsOf(items, data)]
      .filter(([path, field]) => path in data && !isOff(field))
      .map(([path]) => [path, data[path]]),
  );
  const result = form.store?.(nested(kept), context) ?? null;
  return { form: { changed_items: {}, errors: {} }, result_type: 0, result };
}

function recomputed(form: Form, items: Item[], data: FormData, context: Context) {
  const fields = fieldsOf(items, data);
  const changed = Object.entries(form.recompute?.(data, context) ?? {}).flatMap(([path, settings]) => {
    const field = fields.get(path);
    return field ? [[path, { ...field, ...settings }]] : [];
  });
  const errors = checkFields(
    items,
    data,
    context.language,
    Object.keys(data).filter((path) => data[path] !== null),
  );
  return { changed_items: Object.fromEntries(changed), errors: withPrefix(errors) };
}

const withPrefix = (errors: FieldErrors): FieldErrors =>
  Object.fromEntries(Object.entries(errors).map(([path, error]) => [`data.${path}`, error]));
