import { Refusal } from './refusal.ts';

/** An answer that a test has prepared for the next matching requests. */
export interface ScriptedAnswer {
  method?: string;
  /** Looked for in path and query: as plain text, else as a regular expression. */
  path: string;
  /** Only requests to this host, such as "staging.localhost". */
  host?: string;
  /** Only requests whose body holds this text. */
  sent?: string;
  /** How many requests get it; 1 unless told otherwise. */
  times?: number;
  /** Milliseconds before the work. */
  delay?: number;
  /** Milliseconds between the work and its answer. */
  late?: number;
  /** Closes the connection instead of answering. */
  drop?: boolean;
  /** Does what was asked for, but the answer never arrives. */
  lose?: boolean;
  /** Without a status the real answer comes. */
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
}

interface Asked {
  method: string;
  host: string;
  /** Path and query as they came. */
  target: string;
  content: Buffer;
}

export class ScriptedAnswers {
  private waiting: { answer: ScriptedAnswer; left: number; pattern: RegExp }[] = [];

  add(answer: ScriptedAnswer): void {
    if (!answer.path) throw new Refusal('BadRequest', { message: 'A scripted answer needs a "path".' });
    this.waiting.push({ answer, left: answer.times ?? 1, pattern: toPattern(answer.path) });
  }

  clear(): void {
    this.waiting = [];
  }

  /** The first prepared answer that fits; it counts as given. */
  take({ method, host, target, content }: Asked): ScriptedAnswer | undefined {
    const decoded = safeDecode(target);
    const match = this.waiting.find(
      ({ answer, pattern }) =>
        (!answer.method || answer.method.toUpperCase() === method) &&
        (!answer.host || answer.host === host.split(':')[0]) &&
        (!answer.sent || content.includes(answer.sent)) &&
        [target, decoded].some((text) => text.includes(answer.path) || pattern.test(text)),
    );
    if (match && --match.left <= 0) this.waiting.splice(this.waiting.indexOf(match), 1);
    return match?.answer;
  }
}

function toPattern(path: string): RegExp {
  try {
    return new RegExp(path);
  } catch {
    return /(?!)/;
  }
}

function safeDecode(target: string): string {
  try {
    return decodeURIComponent(target);
  } catch {
    return target;
  }
}
