import { COUNT, type Choice, type Message } from './parse-message';

/** Puts the values into a message, in the plural forms and numbers of the language. */
export function formatMessage(
  message: Message,
  values: Readonly<Record<string, unknown>>,
  language: string,
  count?: number,
): string {
  const write = (value: unknown): string => writeNumber(Number(value), language);
  return message
    .map((part) => {
      if (typeof part === 'string') return part;
      if (part === COUNT) return write(count);
      const value = values[part.name];
      if (!('cases' in part)) return part.format ? write(value) : String(value);
      const number = part.by === 'select' ? count : Number(value) - part.offset;
      return formatMessage(choose(part, value, number, language), values, language, number);
    })
    .join('');
}

/** Each language writes small counts alike, and to know how it writes numbers costs the start 10 ms on a phone. */
function writeNumber(value: number, language: string): string {
  const isPlain = Number.isInteger(value) && value >= 0 && value < 1000;
  return isPlain ? String(value) : new Intl.NumberFormat(language).format(value);
}

/** An exact value comes before the plural form that it belongs to. */
function choose({ by, cases }: Choice, value: unknown, count: number | undefined, language: string): Message {
  const exact = cases.get(by === 'select' ? String(value) : `=${String(value)}`);
  if (exact || by === 'select') return exact ?? cases.get('other') ?? [];
  const rules = new Intl.PluralRules(language, { type: by === 'plural' ? 'cardinal' : 'ordinal' });
  return cases.get(rules.select(count ?? 0)) ?? cases.get('other') ?? [];
}
