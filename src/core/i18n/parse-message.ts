/** Stands for the number by which the surrounding plural form was chosen. */
export const COUNT = Symbol('#');

export interface Placeholder {
  name: string;
  /** How the value is written; as it is unless told otherwise. */
  format?: 'number';
}

/** Offers a message for each value, or for each plural form. */
export interface Choice {
  name: string;
  by: 'select' | 'plural' | 'selectordinal';
  /** Taken from a number before its plural form is looked up. */
  offset: number;
  cases: ReadonlyMap<string, Message>;
}

export type Message = readonly (string | Placeholder | Choice | typeof COUNT)[];

const NAME = /\s*([\p{L}\p{N}_-]+)\s*/uy;
const TEXT = /(?:''|'[{}#](?:[^']|'')*'|[^{}#])+/uy;
const QUOTED = /''|'([{}#](?:[^']|'')*)'/gu;

/**
 * Reads a text in the ICU message format, as far as texts use it: "{name}", "{count, number}", "{gender, select, …}" and
 * "{count, plural, =0 {…} one {…} other {…}}". Fails for anything else.
 */
export function parseMessage(text: string): Message {
  let position = 0;

  const take = (pattern: RegExp): string | undefined => {
    pattern.lastIndex = position;
    const match = pattern.exec(text);
    if (match) position = pattern.lastIndex;
    return match?.[1] ?? match?.[0];
  };
  const expect = (pattern: RegExp): string => {
    const found = take(pattern);
    if (found === undefined) throw new Error(`Unexpected "${text.slice(position, position + 10)}" at ${position}`);
    return found;
  };

  function readMessage(isInPlural: boolean): Message {
    const parts: Message[number][] = [];
    for (;;) {
      const literal = take(TEXT);
      if (literal !== undefined) parts.push(unquote(literal));
      else if (take(/#/y)) parts.push(isInPlural ? COUNT : '#');
      else if (take(/\{/y)) parts.push(readPlaceholder(isInPlural));
      else return parts;
    }
  }

  function readPlaceholder(isInPlural: boolean): Placeholder | Choice {
    const name = expect(NAME);
    if (take(/\}/y)) return { name };
    expect(/,/y);
    const kind = expect(/\s*(number|select|plural|selectordinal)\b\s*/y) as 'number' | Choice['by'];
    if (kind === 'number') {
      expect(/\}/y);
      return { name, format: kind };
    }
    expect(/,/y);
    const offset = Number(take(/\s*offset\s*:\s*(\d+)/y) ?? 0);
    const cases = new Map<string, Message>();
    while (!take(/\s*\}/y)) {
      const key = expect(/\s*(=\d+|[\p{L}\p{N}_-]+)\s*\{/uy);
      cases.set(key, readMessage(isInPlural || kind !== 'select'));
      expect(/\}/y);
    }
    return { name, by: kind, offset, cases };
  }

  const message = readMessage(false);
  expect(/$/y);
  return message;
}

const unquote = (literal: string): string =>
  literal.replace(QUOTED, (_, quoted?: string) => quoted?.replaceAll("''", "'") ?? "'");
